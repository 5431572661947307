namespace Game.Stages;

/// The types of stages. The numbers are sent to analytics.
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
