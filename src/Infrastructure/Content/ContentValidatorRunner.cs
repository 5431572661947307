using Infrastructure.Wiring;

namespace Infrastructure.Content;

/// Runs the validators of the game's content. Leaves out those that need a content table that isn't loaded.
public sealed class ContentValidatorRunner
{
    readonly Type[] checks;
    readonly Dictionary<Type, IContentValueCollector> written;

    public ContentValidatorRunner(IEnumerable<Type> types, IReadOnlyCollection<Type> skipped)
    {
        var missing = skipped.Select(TableSet.TableOf).ToHashSet();
        checks = [.. types.Where(type => type.IsAssignableTo(typeof(IContentValidator)) && !type.IsAbstract && !missing.Overlaps(DependenciesOf(type)))];
        written = checks.SelectMany(DependenciesOf).Where(type => type.IsAssignableTo(typeof(IContentValueCollector))).Distinct()
            .ToDictionary(type => type.GetGenericArguments()[0], type => (IContentValueCollector)Activator.CreateInstance(type)!);
    }

    /// Collects a value for validators. Called for each value while the tables are read. `place` returns its position in the content files, for messages
    /// about mistakes.
    public void Note(object value, Func<string> place) => written.GetValueOrDefault(value.GetType())?.Add(value, place());

    /// Runs all validators of the game's content, with dependencies from this container, and adds the mistakes that they find to the list.
    public void Run(Container content, List<string> mistakes)
    {
        var isValid = mistakes.Count == 0;
        foreach (var values in written.Values) content.BindInstance(values.GetType(), values);
        foreach (var check in checks)
        {
            content.BindType(check);
            try { mistakes.AddRange(((IContentValidator)content.Get(check)).Mistakes()); }
            catch (Exception) when (!isValid) { }           // the validator failed because of a mistake that was already reported
        }
    }

    static IEnumerable<Type> DependenciesOf(Type check) => check.GetConstructors()[0].GetParameters().Select(parameter => parameter.ParameterType);
}
