namespace Game.Guilds;

/// The number of days without activity after which a guild automatically removes a member.
public enum AutoKickOutLimit
{
    None = 0,
    OneWeek = 7,
    TwoWeeks = 14,
    ThreeWeeks = 21,
    FourWeeks = 28,
    SixWeeks = 42,
}
