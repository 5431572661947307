namespace Infrastructure.Wiring;

partial class Container
{
    readonly List<Binding> path;                                  // the services that are being created now, shared with all parent and child containers
    readonly List<IDisposable> disposables = [];

    string Path => path.Count == 0 ? "" : $" (for {string.Join(" → ", path.Select(binding => binding.Implementation.Name))})";

    /// Creates an object that the container doesn't keep. The values are passed to parameters of their types.
    public T Create<T>(params ReadOnlySpan<object> values) where T : class => Create<T>(InjectionArgument.All(values));

    /// Creates an object of a type that is known only at run time, and fills its constructor parameters and [Inject] members with services of this container.
    public object Create(Type type)
    {
        var made = Construct(type, []);
        Inject(made);
        return made;
    }

    /// Fills the [Inject] members of an object that was created elsewhere, such as a component.
    public void Inject(object target, params ReadOnlySpan<object> values) => Inject(target, InjectionArgument.All(values));

    internal T Create<T>(List<InjectionArgument> arguments) where T : class
    {
        var made = Construct(typeof(T), arguments);
        Inject(made, arguments);
        return (T)made;
    }

    object Construct(Type type, List<InjectionArgument> arguments)
    {
        var injectableMember = InjectableMember.Constructor(type);
        return injectableMember.Call(null, Collect(injectableMember, arguments))!;
    }

    void Inject(object target, List<InjectionArgument> arguments)
    {
        var members = InjectableMember.Injections(target.GetType());
        object?[][] values = [.. members.Select(member => Collect(member, arguments))];
        if (arguments.Count > 0) throw new WiringException($"{target.GetType().Name} has no use for a {arguments[0].Type.Name}{Path}");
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
                if (!isCircle) binding.InjectPending();
            }
        }
    }

    object Make(Binding binding)
    {
        var arguments = InjectionArgument.All(binding.Arguments);
        var made = binding.Make?.Invoke(this) ?? Construct(binding.Implementation, arguments);
        if (!binding.IsTransient) Keep(binding, made, arguments);
        else if (binding.Make is null) Inject(made, arguments);
        return made;
    }

    /// Stores a created object, and then fills its [Inject] members. In this order, so that two services can refer to each other.
    void Keep(Binding binding, object made, List<InjectionArgument> arguments)
    {
        var depth = path.Count;
        binding.Instance = made;
        try
        {
            if (binding.Make is null) Inject(made, [.. arguments]);
            if (made is IDisposable disposable) disposables.Add(disposable);
        }
        catch (CircularDependencyException circle) when (path.IndexOf(circle.Binding) < depth)
        {
            circle.Binding.PendingInjections += () => Keep(binding, made, arguments);       // a dependency is still waiting for this object
        }
        catch
        {
            binding.Instance = null;
            throw;
        }
    }

    object?[] Collect(InjectableMember injectionPoint, List<InjectionArgument> arguments)
    {
        var collected = new object?[injectionPoint.Dependencies.Length];
        for (var i = 0; i < collected.Length; i++)
        {
            var injectedDependency = injectionPoint.Dependencies[i];
            var index = arguments.FindIndex(value => injectedDependency.Type.IsAssignableFrom(value.Type));
            if (index < 0)
                collected[i] = Find(injectedDependency.Type, injectedDependency.Id) ?? (injectedDependency.IsOptional
                    ? injectedDependency.Default : throw Missing(injectedDependency.Type, injectedDependency.Id));
            else
            {
                collected[i] = arguments[index].Value;
                arguments.RemoveAt(index);
            }
        }
        return collected;
    }
}
