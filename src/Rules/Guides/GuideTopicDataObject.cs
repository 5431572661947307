using Game.Characters;
using Game.Characters.Abilities;
using Game.Wording.Abilities;
using Infrastructure.Localization;

namespace Game.Guides;

public enum GuideTopicType { Textual, Heroes, Actions, CharacterStats, ArtifactRecommendation, HeroRating, ArtifactSetRecommendation, Dragons, Factions }

/// The actions of buttons in a guide, which gives the player advice about an enemy or an event.
public enum GuideActionType
{
    SummonHeroes, GetSupremeBrews, GetValorBrews, GetKingBrews, GetDailyBrews, GetMoreGold,
    RaidArtifactsDungeons, RaidCampaignStages, FarmXpFromCampaignStages, LevelUpHeroes, GetXpBoost,
}

/// A topic of a guide. Its name and description are localization keys.
public sealed class GuideTopicDataObject
{
    public GuideTopicType type { get; init; }
    public string name { get; init; } = "";
    public bool isEmptyDescription { get; init; }
    public string topicDescription { get; init; } = "";
    public IReadOnlyList<int> artifactSetIds { get; init; } = [];
    public bool isAlwaysExpanded { get; init; }
    public IReadOnlyList<GuideActionType> actions { get; init; } = [];

    /// The ids of the heroes or dragons that this topic of a guide recommends or explains.
    public IReadOnlyList<CharacterIdWrapper> characterIds { get; init; } = [];

    /// The character shown in this topic of a guide. Only set for topics that are created by a screen, not for those from the content files.
    public ICharacter? character { get; init; }
    public object? metadata { get; init; }
    public string rawTopicDescription { get; init; } = "";

    /// A skill whose description is used as the text of this guide topic. Null if the topic has a text of its own.
    public CharacterAttributesBaseData? skill { get; init; }

    public string Name => name == "" ? "" : name.Translate();

    public string TopicDescription
        => skill is not null ? skill.CreateDescription() : rawTopicDescription != ""
            ? rawTopicDescription : isEmptyDescription || topicDescription == "" ? "" : topicDescription.Translate();
}
