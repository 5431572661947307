/*
 * Tests the rules that decide when a lesson may start and which hero it can use, on grown
 * households with the real content tables. The first test hands two recruited heroes to
 * CharacterSelectionStrategy, the others ask unlock conditions through the household's container.
 */
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Spare;
using Game.Tutorials.Scenarios;
using Infrastructure.Wiring;
using Tests.Players;
using Xunit;

namespace Tests.Tutorials;

public sealed class LessonConditionTests
{
    /// Common heroes are not used as examples.
    [Fact]
    public void A_lesson_chooses_somebody_with_whom_it_can_be_shown()
    {
        using var home = new Household(GrownPlayer.Disk(1).Copy(), content: RealContent.Tables);
        var (lucan, pip) = (home.Recruit(RealContent.IdOf("lucan")), home.Recruit(RealContent.IdOf("pip")));
        // Guards the premise: the expectations below need a common pip and a lucan who isn't
        // common.
        Assert.Equal((ObjectRarity.Common, true), (pip.Rarity, lucan.Rarity != ObjectRarity.Common));
        // The larger need of the two, so that pip can't be refused for lack of experience.
        var neededXp = Math.Max(lucan.ExperienceNeededForNextLevel, pip.ExperienceNeededForNextLevel);
        Assert.Equal([true, false, false], [
            CharacterSelectionStrategy.CanLevelUpCharacter(lucan, neededXp), CharacterSelectionStrategy.CanLevelUpCharacter(lucan, 0), CharacterSelectionStrategy.CanLevelUpCharacter(pip, neededXp)]);
        // Lucan is asked for his own class, then for pip's, so the two must differ.
        Assert.Equal([true, false], new[] { lucan.CharClass, pip.CharClass }.Select(wanted => CharacterSelectionStrategy.CanSelectCharacterByClass(lucan, wanted)));
        Assert.Equal([true, false], new[] { lucan.BaseId, -1 }.Select(id => CharacterSelectionStrategy.DidRecruitCharacter(id, home.Player)));

        // Cleared first, so that aldric can't be left over from the grown save.
        LocalPlayerUtil.ClearKnownCharacters(home.Player);
        Assert.False(home.Player.data.knownHeroes.Count > 0);
        LocalPlayerUtil.SetAllCharactersKnown(home.Player, home.Get<ICharacterFactory>());
        Assert.Contains(RealContent.IdOf("aldric"), home.Player.data.knownHeroes.Select(known => known.id));
    }

    [Fact]
    public void The_first_pay_that_waits_is_shown_and_no_other()
    {
        using var home = new Household(GrownPlayer.Disk(7).Copy(), content: RealContent.Tables);
        var quests = home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DailyTemplate, []);
        // Puts the grown quests into one state, so that only the statuses set below decide.
        foreach (var quest in quests) quest.status = QuestStatus.NotStarted;
        Assert.False(IsUnlocked());
        quests[0].status = quests[1].status = QuestStatus.Completed;
        Assert.True(IsUnlocked());
        // The second quest is still completed, yet one claimed quest is enough to lock the lesson
        // again.
        quests[0].status = QuestStatus.Claimed;
        Assert.False(IsUnlocked());

        bool IsUnlocked() => new TutorialUnlockConditionFirstPayWaits().IsUnlocked(home.Get<Container>());
    }

    [Fact]
    public void A_lesson_of_a_feature_waits_for_it()
    {
        using var home = new Household(GrownPlayer.Disk(7).Copy(), content: RealContent.Tables);
        // The query is lazy and runs inside Assert.Equal, while the household is still open.
        var open = new[] { UnlockItemType.Rovuvode, UnlockItemType.TowersArena }.Select(feature => new TutorialUnlockConditionFeature { unlockItemType = feature }.IsUnlocked(home.Get<Container>()));
        Assert.Equal([true, false], open);
    }
}
