namespace Game.StaticData;

public enum DataAvailability { Available, NotAvailable, EditorAvailable }

public static class DataAvailabilityExtensions
{
    public static bool IsEqualOrBetter(this DataAvailability self, DataAvailability other) => ComparisonValue(self) <= ComparisonValue(other);

    /// What authors can try out stands between what everybody has and what nobody has.
    static int ComparisonValue(DataAvailability availability) => availability switch
    {
        DataAvailability.Available => 0,
        DataAvailability.EditorAvailable => 1,
        DataAvailability.NotAvailable => 2,
        _ => throw new ArgumentOutOfRangeException(nameof(availability), availability, null),
    };
}
