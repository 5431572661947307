using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Guides;

/// The guide for a boss: a row of guides/bosses.json. Its localized texts have the keys "Guide.<row>.Title" and "Guide.<row>.Trick".
[Rows("guides/bosses", NameMember = "name")]
public sealed class BossGuide
{
    public string Name { get; init; } = "";
    public required CharacterBaseData Boss { get; init; }

    /// The heroes who are effective against the boss's special ability, and the artifact set that they should wear.
    public required IReadOnlyList<CharacterBaseData> Heroes { get; init; }
    public required ArtifactSetData Set { get; init; }

    /// What the guide to this boss suggests to players who are still too weak, such as upgrading their heroes. Each action has a button.
    public required IReadOnlyList<GuideActionType> Actions { get; init; }

    /// The content of this help page about a boss, in the format that battle stages use. Created once, since guides are compared by reference.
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
