using System.Text.RegularExpressions;

namespace Infrastructure.Cloud;

public static partial class UserIdFormat
{
    public const string SimulatedPrefix = "lord-";

    /// True if the text has the format of a user id.
    public static bool IsUserId(string text) => Pattern().IsMatch(text);

    [GeneratedRegex($"^({SimulatedPrefix}[0-9]+|[0-9a-f]{{28}})$")]
    private static partial Regex Pattern();
}
