/// Marks a static method as a benchmark, started by these words. Its parameters are the arguments after them, strings or integers. If it returns an int, this
/// is the exit code.
[AttributeUsage(AttributeTargets.Method)]
sealed class BenchmarkAttribute(string text, string what) : Attribute
{
    public string Words => text;
    public string What => what;
}
