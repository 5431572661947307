namespace Game.Rewards;

/// The types of rewards. The numbers are saved and used by the server. 21 was used in the past and must not be used again.
public enum RewardType
{
    gold = 0,
    xp = 1,
    diamond = 2,
    item = 3,
    hero = 7,
    dailyPack = 8,
    energy = 10,
    energyCap = 11,
    structure = 12,
    npc = 13,
    ChanceReward = 16,
    Artifact = 17,
    XpBoost = 18,
    Shard = 19,
    Anvil = 20,
    ProgressiveReward = 23,
    PassPoints = 24,
    PremiumPass = 25,
    ElitePass = 26,
    GlobalBonus = 27,
    LiveEventPremiumPass = 28,
    EmpireBuilder = 29,
    Glyph = 30,
    StickerPack = 31,
    StickerJoker = 32,
    StickerCard = 33,
    StickerStarDust = 34,
}
