/// Marks a static method that these words start. Its parameters, texts or whole numbers, follow the words; an int that it returns ends the program.
[AttributeUsage(AttributeTargets.Method)]
sealed class BenchmarkAttribute(string text, string what) : Attribute
{
    public string Words => text;
    public string What => what;
}
