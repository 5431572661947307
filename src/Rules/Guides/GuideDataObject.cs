using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Infrastructure.Localization;

namespace Game.Guides;

/// A guide for the player, divided into topics.
public sealed class GuideDataObject
{
    public string guideTitle { get; init; } = "";
    public IReadOnlyList<GuideTopicDataObject> topics { get; init; } = [];

    public string GuideTitle => guideTitle == "" ? "" : guideTitle.Translate();
}

/// The guide for a stage. If LinkedCharacterId is set, it is also shown in that enemy's details.
public sealed class StageGuideDataObject
{
    public int LinkedCharacterId { get; init; }
    public required GuideDataObject GuideData { get; init; }

    /// Creates a guide for a boss. It describes `trick`, his special ability, and shows `answers`, the heroes who are effective against it.
    public static StageGuideDataObject To(CharacterBaseData boss, string title, CharacterAttributesBaseData? trick, IReadOnlyList<CharacterBaseData> answers)
        => new()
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
