/*
 * Makes proxies for interfaces at run time: Create builds one for T, and calls on it land in
 * Invoke, which looks only at the declared return type to choose an empty result.
 */
using System.Reflection;

namespace Tests.Years;

/// Replaces a screen: all its methods do nothing and return at once.
class Unseen : DispatchProxy
{
    public static T Create<T>() where T : class => Create<T, Unseen>();

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var type = method!.ReturnType;
        // Task<bool> gives a finished task holding false, int gives 0, and void or a reference
        // type gives null.
        return type == typeof(Task) ? Task.CompletedTask
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Task<>) ? FromResult(type.GetGenericArguments()[0])
            : type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type)
            : null;
    }

    static object? FromResult(Type type) => typeof(Task).GetMethod(nameof(Task.FromResult))!.MakeGenericMethod(type).Invoke(null, [type.IsValueType ? Activator.CreateInstance(type) : null]);
}
