using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Infrastructure.Localization;

namespace Game.Guides;

/// Advice for the player, topic by topic.
public sealed class GuideDataObject
{
    public string guideTitle { get; init; } = "";
    public IReadOnlyList<GuideTopicDataObject> topics { get; init; } = [];

    public string GuideTitle => guideTitle == "" ? "" : guideTitle.Translate();
}

/// The guide to a stage. If LinkedCharacterId is set, it is also shown on the card of that enemy.
public sealed class StageGuideDataObject
{
    public int LinkedCharacterId { get; init; }
    public required GuideDataObject GuideData { get; init; }

    /// A guide with the boss's trick, described by the skill itself, and with the heroes who help against it.
    public static StageGuideDataObject To(CharacterBaseData boss, string title, CharacterAttributesBaseData? trick, IReadOnlyList<CharacterBaseData> answers) => new()
    {
        LinkedCharacterId = boss.id,
        GuideData = new()
        {
            guideTitle = title,
            topics =
            [
                new() { type = GuideTopicType.Textual, name = "Guide.Trick", skill = trick, isAlwaysExpanded = true },
                new() { type = GuideTopicType.Heroes, name = "Guide.Heroes", characterIds = [.. answers.Select(hero => CharacterIdWrapper.Create(hero.id))] },
            ],
        },
    };
}
