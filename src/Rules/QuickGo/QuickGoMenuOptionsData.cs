using Infrastructure.Content;

namespace Game.QuickGo;

/// What each kind of way is called if nobody says otherwise, and its icon. Both may be missing.
public sealed record QuickGoMenuOptionData(string Title = "", string? Icon = null);

[Table("quickgo/options.json")]
public sealed class QuickGoMenuOptionsData
{
    public IReadOnlyDictionary<GoOptionType, QuickGoMenuOptionData> Options { get; init; } = new Dictionary<GoOptionType, QuickGoMenuOptionData>();

    public QuickGoMenuOptionData? GetForType(GoOptionType type) => Options.GetValueOrDefault(type);
}

/// A kind without a row could never be offered.
sealed class QuickGoCheck(QuickGoMenuOptionsData menu) : IContentCheck
{
    public IEnumerable<string> Mistakes() =>
        from type in Enum.GetValues<GoOptionType>()
        where menu.GetForType(type) is null
        select $"quickgo/options.json: {type} is missing";
}
