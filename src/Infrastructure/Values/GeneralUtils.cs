namespace Infrastructure.Values;

public static class GeneralUtils
{
    /// For what may fail without anybody caring.
    public static T SafeGet<T>(Func<T>? getter, T defaultValue)
    {
        try { return getter is null ? defaultValue : getter(); }
        catch { return defaultValue; }
    }
}
