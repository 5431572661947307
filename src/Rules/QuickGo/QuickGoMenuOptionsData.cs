using Infrastructure.Content;

namespace Game.QuickGo;

/// The default title and icon of a destination in the quick navigation menu. Both can be missing.
public sealed record QuickGoMenuOptionData(string Title = "", string? Icon = null);

[Table("quickgo/options.json")]
public sealed class QuickGoMenuOptionsData
{
    public PerGoOptionTypeData<QuickGoMenuOptionData?> Options { get; init; } = [];

    public QuickGoMenuOptionData? GetForType(GoOptionType type) => Options[type];
}

/// Reports destinations that are missing in the data of the quick navigation menu, which could then never offer them.
sealed class QuickGoValidator(QuickGoMenuOptionsData menu) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from type in Enum.GetValues<GoOptionType>()
        where menu.GetForType(type) is null
        select $"quickgo/options.json: {type} is missing";
}
