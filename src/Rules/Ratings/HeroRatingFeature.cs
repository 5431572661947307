namespace Game.Ratings;

/// The areas for which heroes are rated. The numbers are part of the server's protocol.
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
