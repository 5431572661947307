using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Wording.Abilities;

/// Collects the values for the tags in the description of an ability, trait or status. The values depend on the character. Translated and manually written
/// texts can use the same tags. Numbered tags get their numbers in the order in which they are created.
public sealed class TagsHolder(ICharacter? character, bool showInlineSprites, bool shouldAddLink)
{
    readonly Dictionary<string, string> values = new()
    {
        ["@disadvantage"] = GameConsts.AbilityDesc.DisadvantageKeyword(),
        ["@defaultSkill"] = GameConsts.AbilityDesc.DefaultSkillKeyword(),
    };
    int number;

    public ICharacter? Character => character;
    public bool ShowInlineSprites => showInlineSprites;
    public bool ShouldAddLink => shouldAddLink;

    /// The ability that is described. Its upgrades are included in the values of the description.
    public CharacterAbilityBaseData? Ability { get; init; }

    /// True if the last described action of an ability that selects its own targets can have several. If the next action has the same targets, the
    /// description then calls them "the same targets".
    internal bool HasMetSeveral { get; set; }

    public string Set(string tag, string value)
    {
        values.TryAdd(tag, value);
        return tag;
    }

    public string Number(string kind, string value) => Set($"@{++number}-{kind}", value);

    /// Adds the value by which an upgrade changes the last number in an ability's description. Returns the tag that stands for this value in the text.
    public string Upgrade(string name, string value) => Set($"@{number}-1-{name}-upgrade", value);

    public string Status(CharacterStatusBaseData status) =>
        Set($"@{NameOf(status)}", GameConsts.AbilityDesc.GetStatusDescription(status, addType: false, showInlineSprites));

    /// Replaces the tags in a text by their values. Long tags come first, since they can begin like shorter ones.
    public string Replace(string text)
        => values.OrderByDescending(tag => tag.Key.Length).Aggregate(text, (replaced, tag) => replaced.Replace(tag.Key, tag.Value));

    public static string NameOf(CharacterStatusBaseData status) => status.DisplayName.Replace(' ', '-');
}
