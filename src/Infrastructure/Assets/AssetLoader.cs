using Infrastructure.Logging;

namespace Infrastructure.Assets;

/// Finds assets of all kinds by their addresses. Whoever can make a kind says so once, when the game starts.
public static class AssetLoader
{
    public static void Provide<T>(Func<string, Task<T>> load) where T : class => Kind<T>.Load = load;

    public static void Provide<T>(Func<string, T> make) where T : class => Provide(address => Task.FromResult(make(address)));

    public static LoadHandle<T> Load<T>(string address) where T : class => new(Start<T>(address));

    static async Task<T> Start<T>(string address) where T : class
    {
        try { return await Kind<T>.Load(address); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce($"{typeof(T).Name} {address} cannot be loaded: {e.Message}", $"{typeof(T)} {address}");
            throw;
        }
    }

    static class Kind<T> where T : class
    {
        public static Func<string, Task<T>> Load { get; set; } = _ => throw new NotSupportedException("Nobody makes assets of this kind.");
    }
}
