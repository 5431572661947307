namespace Game.Offers;

/// How much a player plays and spends.
public enum PlayerCoreSegments
{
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
    HealthyPayerVeryLowSpender = 13,
    LightDormantVeryLowSpender = 14,
    ExtremeDormant = 15,
}
