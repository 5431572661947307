using System.Reflection;
using System.Text.RegularExpressions;
using Backend;
using Tests.Wording;
using Xunit;

namespace Tests.Infrastructure;

public sealed partial class FunctionNameTests
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// These aren't functions, but a table and two drawings.
    static readonly string[] others = ["users-public", "random-food-large", "random-food-huge"];

    /// The names for arenas and guild bosses consist of two parts, and are checked by other tests.
    [Fact]
    public void Every_function_that_the_game_calls_is_there()
    {
        var there = typeof(FunctionAttribute).Assembly.GetTypes().SelectMany(type => type.GetMethods(Any))
            .Select(method => method.GetCustomAttribute<FunctionAttribute>()?.Name).OfType<string>().ToHashSet();
        var rooms = there.Select(name => name.Split('-')[0]).ToHashSet();
        var summoned = new[] { "Rules", "Views" }.SelectMany(floor => CodeTexts.In(Path.Combine(AppContext.BaseDirectory, $"{floor}.dll")))
            .Where(literal => FunctionLike().IsMatch(literal) && rooms.Contains(literal.Split('-')[0]) && !others.Contains(literal)).ToHashSet();
        Assert.True(summoned.Count > 40);
        Assert.Empty(summoned.Except(there));
    }

    [GeneratedRegex(@"^[a-zA-Z]+(-[a-zA-Z]+)+$")]
    private static partial Regex FunctionLike();
}
