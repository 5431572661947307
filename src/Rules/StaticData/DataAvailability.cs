namespace Game.StaticData;

public enum DataAvailability { Available, NotAvailable, EditorAvailable }

public static class DataAvailabilityExtensions
{
    public static bool IsEqualOrBetter(this DataAvailability self, DataAvailability other) => ComparisonValue(self) <= ComparisonValue(other);

    /// Values for sorting: first what is available to players, then what is only available to content authors.
    static int ComparisonValue(DataAvailability availability) => availability switch
    {
        DataAvailability.Available => 0,
        DataAvailability.EditorAvailable => 1,
        DataAvailability.NotAvailable => 2,
        _ => throw new ArgumentOutOfRangeException(nameof(availability), availability, null),
    };
}
