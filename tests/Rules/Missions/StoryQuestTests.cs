using Game.Missions;
using Game.Spare;
using Xunit;

namespace Tests.Missions;

public class StoryQuestTests
{
    /// Of two quests with the same number, the later one is used. Quests that need a newer version are ignored.
    [Fact]
    public void A_story_quest_is_found_by_its_number()
    {
        var quests = new MainQuestsData
        {
            allQuests = [new() { questID = 1, name = "first draft" }, new() { questID = 1, name = "the lost bell" }, new() { questID = 2, minimumAppVersion = "9999.0" }],
        };

        Assert.Equal("the lost bell", quests.QuestById(1)?.name);
        Assert.Null(quests.QuestById(2));
    }

    [Fact]
    public void Of_the_side_quests_those_stand_by_that_this_game_knows()
    {
        SideQuestData known = new() { questID = MissionType.Login }, unknown = new() { minimumAppVersion = "9999.0" };
        Assert.Equal([known], new SideQuestsData { sideQuests = [unknown, known] }.InitializedSideQuests);
    }
}
