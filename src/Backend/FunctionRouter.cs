/*
 * Maps the names that clients send to the methods marked with FunctionAttribute and invokes them.
 * The table of handlers is built once by reflection and shared, whereas the feature objects belong
 * to one router, which creates each at its first use and then keeps it. NeedsSimulation,
 * MayHavePendingBattles and NextPendingBattle use the same lookup, so a caller can prepare the
 * data before Call.
 */
using System.Reflection;
using Backend.Arenas;
using Backend.Store;
using Infrastructure.Wiring;

namespace Backend;

/// Finds the handler for the name of a server function that the game has called, and runs it.
sealed class FunctionRouter(Container services)
{
    /// <summary>
    /// DeclaredOnly keeps an inherited function from being found again in each subclass, which
    /// would make ToDictionary throw on the repeated name.
    /// </summary>
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly string[] prefixes = ["v2-main-", "main-"];

    static readonly IReadOnlyDictionary<string, MethodInfo> handlers = (
        from type in typeof(FunctionRouter).Assembly.GetTypes()
        from method in type.GetMethods(Any)
        where method.IsDefined(typeof(FunctionAttribute))
        select method).ToDictionary(method => method.GetCustomAttribute<FunctionAttribute>()!.Name);

    readonly Dictionary<Type, object> features = [];

    public string Call(string deployedName, Call call)
    {
        var handler = Find(deployedName) ?? throw new FunctionException(0, $"There is no function {deployedName}");
        // Without DoNotWrapExceptions, a FunctionException would arrive inside a
        // TargetInvocationException.
        var answer = handler.Invoke(handler.IsStatic ? null : Feature(handler.DeclaringType!), BindingFlags.DoNotWrapExceptions, null, [call], null);
        return answer == null ? "{}" : RecordSerializer.Serialize(answer);
    }

    /// True if the simulated players must be up to date before this function is called.
    public static bool NeedsSimulation(string deployedName) => Find(deployedName)?.GetCustomAttribute<FunctionAttribute>()!.SkipsSimulation == false;

    public static bool MayHavePendingBattles(string deployedName) => Find(deployedName)?.DeclaringType!.IsAssignableTo(typeof(IPendingBattleSource)) == true;

    /// <summary>
    /// Only for names that pass MayHavePendingBattles; others fail at the missing handler or at the
    /// cast.
    /// </summary>
    public PendingBattleSimulation? NextPendingBattle(string deployedName, string userId, long now)
        => ((IPendingBattleSource)Feature(Find(deployedName)!.DeclaringType!)).NextBattle(userId, now);

    static MethodInfo? Find(string deployedName)
        => prefixes.FirstOrDefault(deployedName.StartsWith) is { } prefix ? handlers.GetValueOrDefault(deployedName[prefix.Length..]) : null;

    object Feature(Type type) => features.TryGetValue(type, out var known) ? known : features[type] = services.Create(type);
}
