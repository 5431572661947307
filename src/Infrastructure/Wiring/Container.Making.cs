namespace Infrastructure.Wiring;

partial class Container
{
    readonly List<Binding> path;                                  // the services that are being created now, shared with all parent and child containers
    readonly List<IDisposable> disposables = [];

    string Path => path.Count == 0 ? "" : $" (for {string.Join(" → ", path.Select(binding => binding.Implementation.Name))})";

    /// Creates an object that the container doesn't keep. The values are passed to parameters of their types.
    public T Create<T>(params ReadOnlySpan<object> values) where T : class => Create<T>(InjectionArgument.All(values));

    /// Creates an object of a type that is known only at run time.
    public object Create(Type type)
    {
        var made = Construct(type, []);
        Inject(made);
        return made;
    }

    /// Fills the [Inject] members of an object that was created elsewhere, such as a component.
    public void Inject(object target, params ReadOnlySpan<object> values) => Inject(target, InjectionArgument.All(values));

    internal T Create<T>(List<InjectionArgument> given) where T : class
    {
        var made = Construct(typeof(T), given);
        Inject(made, given);
        return (T)made;
    }

    object Construct(Type type, List<InjectionArgument> given)
    {
        var injectionPoint = InjectionPoint.Constructor(type);
        return injectionPoint.Call(null, Collect(injectionPoint, given))!;
    }

    void Inject(object target, List<InjectionArgument> given)
    {
        var members = InjectionPoint.Injections(target.GetType());
        object?[][] values = [.. members.Select(member => Collect(member, given))];
        if (given.Count > 0) throw new WiringException($"{target.GetType().Name} has no use for a {given[0].Type.Name}{Path}");
        for (var i = 0; i < members.Length; i++) members[i].Call(target, values[i]);
    }

    object Provide(Binding binding)
    {
        lock (path)
        {
            if (binding.Instance is { } known) return known;
            var isCircle = path.Contains(binding);
            path.Add(binding);
            try
            {
                if (isCircle) throw new CircularDependencyException($"a circle: take Lazy<> or an [Inject] member on one side{Path}", binding);
                return Make(binding);
            }
            finally
            {
                path.RemoveAt(path.Count - 1);
                if (!isCircle) binding.ServeWaiting();
            }
        }
    }

    object Make(Binding binding)
    {
        var given = InjectionArgument.All(binding.Arguments);
        var made = binding.Make?.Invoke(this) ?? Construct(binding.Implementation, given);
        if (!binding.IsTransient) Keep(binding, made, given);
        else if (binding.Make is null) Inject(made, given);
        return made;
    }

    /// Stores a created object, and then fills its [Inject] members. In this order, so that two services can refer to each other.
    void Keep(Binding binding, object made, List<InjectionArgument> given)
    {
        var depth = path.Count;
        binding.Instance = made;
        try
        {
            if (binding.Make is null) Inject(made, [.. given]);
            if (made is IDisposable disposable) disposables.Add(disposable);
        }
        catch (CircularDependencyException circle) when (path.IndexOf(circle.Binding) < depth)
        {
            circle.Binding.Waiting += () => Keep(binding, made, given);       // a dependency is still waiting for this object
        }
        catch
        {
            binding.Instance = null;
            throw;
        }
    }

    object?[] Collect(InjectionPoint recipe, List<InjectionArgument> given)
    {
        var collected = new object?[recipe.Needs.Length];
        for (var i = 0; i < collected.Length; i++)
        {
            var injectedDependency = recipe.Needs[i];
            var place = given.FindIndex(value => injectedDependency.Type.IsAssignableFrom(value.Type));
            if (place < 0)
                collected[i] = Find(injectedDependency.Type, injectedDependency.Id) ?? (injectedDependency.IsOptional
                    ? injectedDependency.Default : throw Missing(injectedDependency.Type, injectedDependency.Id));
            else
            {
                collected[i] = given[place].Value;
                given.RemoveAt(place);
            }
        }
        return collected;
    }
}
