using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Guides;

/// How a boss is beaten, as it is written: a row of guides/bosses.json. "Guide.<row>.Title" and "Guide.<row>.Trick" tell the rest.
[Rows("guides/bosses", NameMember = "name")]
public sealed class BossGuide
{
    public string Name { get; init; } = "";
    public required CharacterBaseData Boss { get; init; }

    /// Who has an answer to his trick, and what they should wear.
    public required IReadOnlyList<CharacterBaseData> Heroes { get; init; }
    public required ArtifactSetData Set { get; init; }

    /// For those who are still too weak.
    public required IReadOnlyList<GuideActionType> Actions { get; init; }

    /// Always the same one: guides are told apart by themselves.
    public StageGuideDataObject StageGuide => field ??= new()
    {
        LinkedCharacterId = Boss.id,
        GuideData = new()
        {
            guideTitle = $"Guide.{Name}.Title",
            topics =
            [
                new() { type = GuideTopicType.Textual, name = "Guide.Trick", topicDescription = $"Guide.{Name}.Trick" },
                new() { type = GuideTopicType.Heroes, name = "Guide.Heroes", characterIds = [.. Heroes.Select(hero => CharacterIdWrapper.Create(hero.id))] },
                new() { type = GuideTopicType.ArtifactSetRecommendation, name = "Guide.Set", artifactSetIds = [Set.Id] },
                new() { type = GuideTopicType.Actions, name = "Guide.Grow", actions = Actions },
            ],
        },
    };
}
