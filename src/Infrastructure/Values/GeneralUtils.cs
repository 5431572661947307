namespace Infrastructure.Values;

public static class GeneralUtils
{
    /// Calls the getter and returns the default value if it throws.
    public static T SafeGet<T>(Func<T>? getter, T defaultValue)
    {
        try { return getter is null ? defaultValue : getter(); }
        catch { return defaultValue; }
    }
}
