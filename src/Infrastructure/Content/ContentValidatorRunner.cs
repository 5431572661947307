using Infrastructure.Wiring;

namespace Infrastructure.Content;

/// The checks among these types, but for those that ask for a skipped table.
public sealed class ContentValidatorRunner
{
    readonly Type[] checks;
    readonly Dictionary<Type, IAuthoredValues> written;

    public ContentValidatorRunner(IEnumerable<Type> types, IReadOnlyCollection<Type> skipped)
    {
        var missing = skipped.Select(TableSet.TableOf).ToHashSet();
        checks = [.. types.Where(type => type.IsAssignableTo(typeof(IContentValidator)) && !type.IsAbstract && !missing.Overlaps(NeedsOf(type)))];
        written = checks.SelectMany(NeedsOf).Where(type => type.IsAssignableTo(typeof(IAuthoredValues))).Distinct()
            .ToDictionary(type => type.GetGenericArguments()[0], type => (IAuthoredValues)Activator.CreateInstance(type)!);
    }

    /// To be shown each value while the tables are read.
    public void Note(object value, Func<string> place) => written.GetValueOrDefault(value.GetType())?.Add(value, place());

    /// The container holds what the checks may ask for.
    public void Run(Container content, List<string> mistakes)
    {
        var isWellWritten = mistakes.Count == 0;
        foreach (var values in written.Values) content.BindInstance(values.GetType(), values);
        foreach (var check in checks)
        {
            content.BindType(check);
            try { mistakes.AddRange(((IContentValidator)content.Get(check)).Mistakes()); }
            catch (Exception) when (!isWellWritten) { }           // it stumbled over a gap that is told already
        }
    }

    static IEnumerable<Type> NeedsOf(Type check) => check.GetConstructors()[0].GetParameters().Select(parameter => parameter.ParameterType);
}
