using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Versions;

namespace Game.Missions.Stories;

public enum QuestType { None, Story, Boss, PvP, Holiday }

public enum QuestCategory { Episode1, Episode2, Episode3, Episode4 }

/// A story quest that is given by a character. The content has none yet. QuestManager checks its conditions.
public sealed class QuestData : IVersionable
{
    public string name { get; init; } = "";
    public int questID { get; init; }
    public string? minimumAppVersion { get; init; }

    // The quest line to which the quest belongs
    public int questLineId { get; init; } = -1;
    public int questOrder { get; init; }
    public QuestType questType { get; init; }
    public QuestCategory questCategory { get; init; }
    public int tutorialId { get; init; }

    // The characters of the quest: the one who gives it, and the one who is rescued
    public int questGiverCharacterID { get; init; }
    public bool shouldClearQuestGiver { get; init; }
    public int questRescuedCharacterID { get; init; }
    public int questRescuedMapId { get; init; }

    // The texts that describe the quest
    public string? shortDescription { get; init; }
    public string? description { get; init; }
    public string? progDescription { get; init; }
    public string? finished { get; init; }
    public string? questGraphic { get; init; }
    public IReadOnlyList<int> OnStartStates { get; init; } = [];
    public IReadOnlyList<int> OnCompletedStates { get; init; } = [];
    public string? questStartSequence { get; init; }
    public string? questEndSequence { get; init; }
    public bool questQuietCompletion { get; init; }

    public IReadOnlyList<QuestVictoryCondition> victoryConditions { get; init; } = [];
    public bool hideVictoryLocations { get; init; }
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];

    public string? MinimumAppVersion => minimumAppVersion;
    public bool isStory => questType == QuestType.Story;
    public bool isPvP => questType == QuestType.PvP;
    public bool isInQuestLine => questLineId >= 0;

    /// The class of the character shown next to the quest: the one who is rescued in it, or the first one whom its conditions require in the party.
    public string? characterClassToDisplay =>
        victoryConditions.Select(condition => condition.expectedPartyMember)
            .Prepend(questRescuedCharacterID).FirstOrDefault(id => id != 0) is not 0 and var shown
            ? DataLoader.GetCharactersBaseDataByID(shown).CharClass : null;

    /// Describes the progress of a quest with several conditions. Empty for all other quests.
    public string GetProgressSentence() => victoryConditions.Count < 2 ? "" : string.IsNullOrEmpty(progDescription) ? "Making progress!" : progDescription;

    public static string TitleForQuestCategory(QuestCategory? category) => category is { } known && Enum.IsDefined(known) ? $"Episode {(int)known + 1}" : "";

    /// Sorts quests: those of a quest line first, then by status (claimed, completed, in progress, not started), then by their order in the content.
    public static IEnumerable<QuestData> Sort(IEnumerable<QuestData> quests, IPlayer player) =>
        quests.OrderByDescending(quest => quest.isInQuestLine)
            .ThenByDescending(quest => player.GetQuestProgress(quest.questID).status).ThenBy(quest => quest.questOrder);
}
