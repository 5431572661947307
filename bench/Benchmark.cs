/*
 * Finds the methods marked as benchmarks by reflection, and starts them with arguments from the
 * command line. All yields them sorted by their words; Fits decides whether arguments belong to
 * one, and Run expects arguments that Fits has accepted.
 */
using System.Reflection;

sealed class Benchmark(MethodInfo method, BenchmarkAttribute mark)
{
    readonly string[] words = mark.Words.Split(' ');
    readonly ParameterInfo[] parameters = method.GetParameters();

    public static IEnumerable<Benchmark> All =>
        from type in typeof(Benchmark).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public)
        let mark = method.GetCustomAttribute<BenchmarkAttribute>()
        where mark != null
        orderby mark.Words
        select new Benchmark(method, mark);

    public int WordCount => words.Length;

    /// <summary>
    /// Surplus arguments are refused, so "campaign", which has no parameters, doesn't claim
    /// "campaign hands 120". There, 120 follows two words and becomes the parameter at position 0.
    /// </summary>
    public bool Fits(string[] args) =>
        args.Take(words.Length).SequenceEqual(words) && args.Length <= words.Length + parameters.Length
        && parameters.All(parameter => Value(parameter, args) != null);

    /// <summary>
    /// A benchmark's exception arrives unwrapped, and one that returns nothing gives 0.
    /// </summary>
    public int Run(string[] args) =>
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, binder: null, [.. parameters.Select(parameter => Value(parameter, args))], culture: null) as int? ?? 0;

    public override string ToString() => $"{string.Join(' ', [.. words, .. parameters.Select(Name)]),-27} {mark.What}";

    /// Null if the argument is missing or not a number.
    object? Value(ParameterInfo parameter, string[] args) => args.ElementAtOrDefault(words.Length + parameter.Position) switch
    {
        null => parameter.IsOptional ? Type.Missing : null,
        var text when parameter.ParameterType == typeof(int) => int.TryParse(text, out var number) ? number : null,
        var text => text,
    };

    static string Name(ParameterInfo parameter) => parameter.IsOptional ? $"[{parameter.Name!.ToUpperInvariant()}]" : parameter.Name!.ToUpperInvariant();
}
