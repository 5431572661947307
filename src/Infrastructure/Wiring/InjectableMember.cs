/*
 * Turns reflection data into members that the container can call: Constructor chooses how an
 * object is created, and Injections lists what is filled in afterwards. The container collects one
 * value for each entry of Dependencies, in the same order, and hands them to Call. Both lookups
 * are kept in static dictionaries, so all containers share them.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Infrastructure.Wiring;

/// A constructor or a member marked [Inject], with its dependencies. Cached for each type.
sealed class InjectableMember
{
    /// <summary>
    /// DeclaredOnly, because Injections adds the members of base classes by recursion. Without it,
    /// inherited ones would be listed again for each subclass.
    /// </summary>
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.DeclaredOnly;
    static readonly ConcurrentDictionary<Type, InjectableMember> constructors = new();
    static readonly ConcurrentDictionary<Type, InjectableMember[]> injections = new();
    readonly Func<object?, object?[], object?> call;

    InjectableMember(MethodBase method, Func<object?, object?[], object?> call)
    {
        this.call = call;
        Dependencies = [.. method.GetParameters().Select(parameter => new InjectedDependency(parameter.ParameterType, parameter))];
    }

    InjectableMember(InjectedDependency injectedDependency, Action<object?, object?> set)
    {
        // A field or property has a single dependency, so its value is at index 0.
        call = (target, values) =>
        {
            set(target, values[0]);
            return null;
        };
        Dependencies = [injectedDependency];
    }

    public InjectedDependency[] Dependencies { get; }

    public static InjectableMember Constructor(Type type) => constructors.GetOrAdd(type, static type =>
    {
        var all = type.GetConstructors();                         // only public ones, since records have a non-public copy constructor
        // A marked constructor wins. Otherwise the one with the most parameters is taken: of two
        // with 1 and 3 parameters, the one with 3. MaxBy gives null if there are no public
        // constructors, and the exception then leaves nothing in the cache.
        var chosen = all.FirstOrDefault(c => c.IsDefined(typeof(InjectAttribute))) ?? all.MaxBy(c => c.GetParameters().Length)
            ?? throw new WiringException($"{type.Name} has no constructor");
        var invoker = ConstructorInvoker.Create(chosen);
        return new(chosen, (_, values) => invoker.Invoke(values.AsSpan()));
    });

    /// The [Inject] members of a type. Base classes come first, and methods after fields, so that methods can use them.
    public static InjectableMember[] Injections(Type type) => injections.GetOrAdd(type, static type =>
    [
        .. type.BaseType is { } parent && parent != typeof(object) ? Injections(parent) : [],
        .. type.GetFields(Own).Where(IsMarked).Select(field => new InjectableMember(new InjectedDependency(field.FieldType, field), field.SetValue)),
        .. type.GetProperties(Own).Where(IsMarked).Select(Of),
        .. type.GetMethods(Own).Where(IsMarked).Select(Of),
    ]);

    public object? Call(object? target, object?[] values) => call(target, values);

    /// <summary>
    /// An override counts as marked only if it carries the attribute itself.
    /// </summary>
    static bool IsMarked(MemberInfo member) => member.IsDefined(typeof(InjectAttribute), inherit: false);

    /// <summary>
    /// CanWrite is also true for private and init setters, so only a property without any setter is
    /// refused.
    /// </summary>
    static InjectableMember Of(PropertyInfo property) => property.CanWrite
        ? new(new InjectedDependency(property.PropertyType, property), property.SetValue)
        : throw new WiringException($"{property.DeclaringType!.Name}.{property.Name} is marked [Inject], but has no setter");

    static InjectableMember Of(MethodInfo method)
    {
        var invoker = MethodInvoker.Create(method);
        return new(method, (target, values) => invoker.Invoke(target, values.AsSpan()));
    }
}
