#pragma once

// What stands where in a battle report, which is made of lists within lists. Entries that no window needs have no name.
struct BattleReportFieldIndexes {
    // A report, by kinds of records.
    enum {
        BATTLE_FIGHTER_RECORD = 1,
        BATTLE_ROUND_RECORD = 2,
        BATTLE_RESULT_RECORD = 3,
        SUB_FIGHTER_RECORD = 4,
    };

    // A fighter.
    enum {
        FIGHTER_POS = 0,
        FIGHTER_CUR_HP = 1,
        FIGHTER_MAX_HP = 2,
        FIGHTER_CUR_MORALE = 3,
        FIGHTER_MAX_MORALE = 4,
        FIGHTER_HEAD = 5,
        FIGHTER_BODY = 6,
        FIGHTER_NAME = 7,
        FIGHTER_SKILL_NAME = 8,
        FIGHTER_LEVEL = 9,
        FIGHTER_ABILISH_TYPE = 10,
        FIGHTER_GENERAL_FLAG = 11,
        FIGHTER_COLOR = 12,
    };

    // What one fighter does, or what happens to him.
    enum {
        SINGLEACTION_SOURCE_POS = 1,
        SINGLEACTION_TARGET_POS = 2,
        SINGLEACTION_HP_CHANGE = 3,
        SINGLEACTION_MORALE = 4,
        SINGLEACTION_ROLE_EFFECT = 5,
        SINGLEACTION_BUFF_ADD = 7,
        SINGLEACTION_BUFF_FLAG = 8,
        SINGLEACTION_ACTION_STATUS = 9,
    };

    // The result.
    enum {
        RESULT_REPORT_ID = 0,
        RESULT_ATTACK_WIN = 1,
        RESULT_BACKGROUND = 2,
        RESULT_BATTLE_TYPE = 3,
        RESULT_BATTLE_BONUS = 4,
        RESULT_BATTLE_TITLE = 5,
        RESULT_STAGE_INFO = 6,
        RESULT_ATTACK_FIRST_BATT_VAL = 8,
        RESULT_DEFENCE_FIRST_BATT_VAL = 9,
        RESULT_CULTIVATE_PET = 10,
        ATTACK_TEAM_SKILL_TYPE = 11,
        DEFENCE_TEAM_SKILL_TYPE = 12,
        RESULT_LANDOWNER_RESULT_TYPE = 13,
        RESULT_ATACKER_EUDEMON = 14,
        RESULT_DEFENCER_EUDEMON = 15,
    };

    // What the battle has brought: the entry RESULT_BATTLE_BONUS.
    enum {
        BONUS_ITEM_BONUS = 0,
        BONUS_EXP_BONUS = 1,
        BONUS_COIN_BONUS = 2,
        BONUS_PRESITGE_BONUS = 3,
        BONUS_YUELI_BONUS = 4,
        BONUS_STAGE_STAR = 5,
        BONUS_ATTACK_SCORE = 6,
        BONUS_DEFENCE_SCORE = 7,
        BONUS_TOTAL_DAMAGE = 8,
        BONUS_EXTRACOINCOEFF_DAMAGE = 9,
        BONUS_MAXHP_BONUS = 10,
        BONUS_CULTIVATE_LEVEL = 11,
    };
};
