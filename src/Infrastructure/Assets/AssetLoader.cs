using Infrastructure.Logging;
using Infrastructure.Values;

namespace Infrastructure.Assets;

/// Loads assets of any type by address. Each type's loader is registered when the game starts.
public static class AssetLoader
{
    public static void Provide<T>(Func<string, Task<T>> load) where T : class => Kind<T>.Load.Default = load;

    public static void Provide<T>(Func<string, T> make) where T : class => Provide(address => Task.FromResult(make(address)));

    /// Loads all assets of this type with another function until the returned scope is disposed. For tests.
    public static OverridableValue<Func<string, Task<T>>>.Scope Replace<T>(Func<string, Task<T>> load) where T : class => Kind<T>.Load.Replace(load);

    public static LoadHandle<T> Load<T>(string address) where T : class => new(Start<T>(address));

    static async Task<T> Start<T>(string address) where T : class
    {
        try { return await Kind<T>.Load.Current(address); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce($"{typeof(T).Name} {address} cannot be loaded: {e.Message}", $"{typeof(T)} {address}");
            throw;
        }
    }

    static class Kind<T> where T : class
    {
        public static OverridableValue<Func<string, Task<T>>> Load { get; } = new(_ => throw new NotSupportedException("Nobody makes assets of this kind."));
    }
}
