using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Wording.Abilities;

/// Tags stand in a text for the values that hang on a character, so that written and translated texts can use them as well.
/// Whoever asks for a tag tells its value; numbered ones count in the order in which they are asked for.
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

    /// Whose upgrades count.
    public CharacterAbilityBaseData? Ability { get; init; }

    /// By the last action that chose its own targets, for those that speak of the same again.
    internal bool HasMetSeveral { get; set; }

    public string Set(string tag, string value)
    {
        values.TryAdd(tag, value);
        return tag;
    }

    public string Number(string kind, string value) => Set($"@{++number}-{kind}", value);

    /// A clause that belongs to the value before it.
    public string Upgrade(string name, string value) => Set($"@{number}-1-{name}-upgrade", value);

    public string Status(CharacterStatusBaseData status) =>
        Set($"@{NameOf(status)}", GameConsts.AbilityDesc.GetStatusDescription(status, addType: false, showInlineSprites));

    /// A long tag may begin like a short one.
    public string Replace(string text)
        => values.OrderByDescending(tag => tag.Key.Length).Aggregate(text, (replaced, tag) => replaced.Replace(tag.Key, tag.Value));

    public static string NameOf(CharacterStatusBaseData status) => status.DisplayName.Replace(' ', '-');
}
