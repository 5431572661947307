namespace Game.Stages;

/// The types of battle stages, one or more for each game mode. The numeric values are sent to analytics.
public enum StageType
{
    BossStage = 1,
    CampaignBattleStage = 2,
    RovuvodeStage = 3,
    RuzOri = 4,
    GuildBossStage = 5,
    VazovidiStage = 6,
    TowerAttackStage = 7,
    TowersArena = 10,
}
