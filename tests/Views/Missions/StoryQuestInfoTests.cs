/*
 * Checks that the story quest's panel shows just the numbers of the quest loaded last, formatted
 * with a thousands separator, by building it in a bare scene without a game.
 */
using Engine.Platform;
using Engine.Typography;
using Game.Rewards;
using Game.Spare;
using Xunit;

namespace Tests.Missions;

public class StoryQuestInfoTests
{
    [Fact]
    public void A_story_quest_tells_only_of_what_it_brings()
    {
        var info = QuestAdditionalInfo.Build(new HeadlessHost().Scene.Root);
        info.LoadAdditionalInfo(1200, [new(RewardType.gold, 100), new(RewardType.xp, 7)]);
        Assert.Equal(["1,200", "100", "7"], Shown());
        // One reward after two: the label of the second, 7, must be hidden and not keep its old
        // text.
        info.LoadAdditionalInfo(80, [new(RewardType.diamond, 5)]);
        Assert.Equal(["80", "5"], Shown());

        IEnumerable<string> Shown() => info.Object.GetAll<Label>(includeInactive: false).Select(label => label.Text);
    }
}
