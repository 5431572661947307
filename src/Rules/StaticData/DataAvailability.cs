namespace Game.StaticData;

public enum DataAvailability { Available, NotAvailable, EditorAvailable }

public static class DataAvailabilityExtensions
{
    /// What authors can try out stands between what everybody has and what nobody has.
    static readonly DataAvailability[] fromBest = [DataAvailability.Available, DataAvailability.EditorAvailable, DataAvailability.NotAvailable];

    public static bool IsEqualOrBetter(this DataAvailability self, DataAvailability other) => Array.IndexOf(fromBest, self) <= Array.IndexOf(fromBest, other);
}
