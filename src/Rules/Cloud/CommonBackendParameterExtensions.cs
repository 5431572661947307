namespace Game.Cloud;

public static class CommonBackendParameterExtensions
{
    /// Combines the parameters that every call to the server sends with the given ones.
    public static Dictionary<string, object?> Parameters(this IBackendServices backend, params ReadOnlySpan<(string Key, object? Value)> own)
    {
        var parameters = backend.GetFunctionParamsDict();
        foreach (var (key, value) in own) parameters[key] = value;
        return parameters;
    }
}
