namespace Game.Players;

/// The play modes besides the campaign.
public enum PlayModeType
{
    RuzOriArena = 1,
    Rovuvode = 6,
    GuildBoss = 7,
    PhantomTrials = 8,
    Vazovidi = 9,
    SeasonalBoss = 10,
    TowersArena = 11,
}
