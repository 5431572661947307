using Infrastructure.Content;

namespace Game.QuickGo;

/// What each kind of way is called if nobody says otherwise, and its icon. Both may be missing.
public sealed record QuickGoMenuOptionData(string Title = "", string? Icon = null);

[Table("quickgo/options.json")]
public sealed class QuickGoMenuOptionsData
{
    public PerGoOptionTypeData<QuickGoMenuOptionData?> Options { get; init; } = [];

    public QuickGoMenuOptionData? GetForType(GoOptionType type) => Options[type];
}

/// A kind without a row could never be offered.
sealed class QuickGoValidator(QuickGoMenuOptionsData menu) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from type in Enum.GetValues<GoOptionType>()
        where menu.GetForType(type) is null
        select $"quickgo/options.json: {type} is missing";
}
