namespace Game.StaticData;

public enum DataAvailability { Available, NotAvailable, EditorAvailable }

public static class DataAvailabilityExtensions
{
    public static bool IsEqualOrBetter(this DataAvailability self, DataAvailability other) => ComparisonValue(self) <= ComparisonValue(other);

    /// The position of each value when availabilities are compared: content for players first, then content that only its authors can use, then unavailable
    /// content.
    static int ComparisonValue(DataAvailability availability) => availability switch
    {
        DataAvailability.Available => 0,
        DataAvailability.EditorAvailable => 1,
        DataAvailability.NotAvailable => 2,
        _ => throw new ArgumentOutOfRangeException(nameof(availability), availability, null),
    };
}
