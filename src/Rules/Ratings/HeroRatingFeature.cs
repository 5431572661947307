namespace Game.Ratings;

/// The game modes for which players rate heroes. The numbers are part of the server's protocol.
public enum HeroRatingFeature
{
    Campaign,
    ArenaDefense,
    ArenaAttack,
    ArtifactDungeon1,
    ArtifactDungeon2,
    ArtifactDungeon3,
    DoNotUseAccessoryCrypt,
    CourageDungeon,
    FaithDungeon,
    ForceDungeon,
    WisdomDungeon,
    ValorDungeon,
    GuildBossSpider,
    PurplePhantom,
    BluePhantom,
    GreenPhantom,
    PinkPhantom,
    Vazovidi,
    FactionAccessoryCrypt,
    BlueDragonFood,
    RedDragonFood,
    GreenDragonFood,
    GuildBossPestilence,
    GuildBossWar,
    GuildBossFamine,
    GuildBossDeath,
    PurpleDragonFood,
}
