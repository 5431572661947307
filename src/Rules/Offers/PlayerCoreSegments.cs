/*
 * Defines the player segments and translates the server's text names into them through a fixed
 * table. Names that are null or not in the table become Unknown, without an error. A new segment
 * therefore needs both an enum member and a table entry.
 */
namespace Game.Offers;

/// Player segments by how much a player plays and spends.
public enum PlayerCoreSegments
{
    /// <summary>
    /// Must stay 0: GetValueOrDefault returns the enum's default value for a name that isn't in the
    /// table.
    /// </summary>
    Unknown = 0,
    HealthyNonPayer = 1,
    OkNonPayer = 2,
    BadNonPayer = 3,
    HealthyPayerHighSpender = 4,
    HealthyPayerMediumSpender = 5,
    HealthyPayerLowSpender = 6,
    LightDormantHighSpender = 7,
    LightDormantMediumSpender = 8,
    LightDormantLowSpender = 9,
    HeavyDormantHighSpender = 10,
    HeavyDormantMediumSpender = 11,
    HeavyDormantLowSpender = 12,
    /// <summary>
    /// The numbers don't rank the segments: this healthy payer is 13, after the dormant ones from 7
    /// to 12. Compare segments by name, not by &lt; or &gt;.
    /// </summary>
    HealthyPayerVeryLowSpender = 13,
    LightDormantVeryLowSpender = 14,
    ExtremeDormant = 15,
}

public static class PlayerCoreSegmentsExtensions
{
    /// <summary>
    /// Keys must match the server's text exactly, including spaces and the bar. The default
    /// comparer is case-sensitive, so "ok non-payer" gives Unknown.
    /// </summary>
    static readonly Dictionary<string, PlayerCoreSegments> names = new()
    {
        ["Healthy Non-Payer"] = PlayerCoreSegments.HealthyNonPayer,
        ["Ok Non-Payer"] = PlayerCoreSegments.OkNonPayer,
        ["Bad Non-Payer"] = PlayerCoreSegments.BadNonPayer,
        ["Healthy Payer | High Spender"] = PlayerCoreSegments.HealthyPayerHighSpender,
        ["Healthy Payer | Medium Spender"] = PlayerCoreSegments.HealthyPayerMediumSpender,
        ["Healthy Payer | Low Spender"] = PlayerCoreSegments.HealthyPayerLowSpender,
        ["Healthy Payer | Very Low Spender"] = PlayerCoreSegments.HealthyPayerVeryLowSpender,
        ["Light Dormant | High Spender"] = PlayerCoreSegments.LightDormantHighSpender,
        ["Light Dormant | Medium Spender"] = PlayerCoreSegments.LightDormantMediumSpender,
        ["Light Dormant | Low Spender"] = PlayerCoreSegments.LightDormantLowSpender,
        ["Light Dormant | Very Low Spender"] = PlayerCoreSegments.LightDormantVeryLowSpender,
        ["Heavy Dormant | High Spender"] = PlayerCoreSegments.HeavyDormantHighSpender,
        ["Heavy Dormant | Medium Spender"] = PlayerCoreSegments.HeavyDormantMediumSpender,
        ["Heavy Dormant | Low Spender"] = PlayerCoreSegments.HeavyDormantLowSpender,
        ["Extreme Dormant"] = PlayerCoreSegments.ExtremeDormant,
    };

    /// Converts the server's name of a player segment.
    public static PlayerCoreSegments GetCoreSegment(string? segment) => segment == null ? PlayerCoreSegments.Unknown : names.GetValueOrDefault(segment);
}
