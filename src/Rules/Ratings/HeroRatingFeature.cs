namespace Game.Ratings;

/// Where a hero is rated. The numbers are the keys of every map that the server sends or gets.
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
