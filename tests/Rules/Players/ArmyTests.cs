/*
 * Checks the rules for a player's heroes and dragons: stats from artifacts, work and locks, places
 * in party and reserves, the size of the army, counted deeds and loading of saves. Each test sets
 * up its own Household and recruits from fixed base ids. Several then change the saved data
 * directly and restart or reload, because the live characters are built from that data.
 */
using Game.Characters;
using Game.Missions;
using Game.PartySelection;
using Game.Players;
using Infrastructure.Clocks;
using Xunit;
using static Tests.Players.Household;

namespace Tests.Players;

public class ArmyTests
{
    [Fact]
    public void What_a_hero_wears_counts_after_a_restart_and_in_a_battle()
    {
        using var home = new Household();
        var hero = home.Recruit(ANSA);
        // The primary modifier gives 30 and the sub-modifier 5, together the 35 expected below.
        home.Player.data.artifacts[7] = new() { primaryModifier = CharacterModifier.Parse("ModifyAttack + 30", null), subModifiers = [CharacterModifier.Parse("ModifyAttack + 5", null)] };
        // There is no artifact 99, so that entry must be passed over without harm to the other.
        hero.Data.equippedArtifacts = [7, 99];

        using var later = home.Restart();
        var woken = later.Player.AllCharacters[0];
        // A fighter is a separate character made from the existing one, with cached stats. The
        // cache must already include the artifacts.
        var fighter = later.Get<ICharacterFactory>().CreateCharacterFromExisting(woken, new FakePlayer(), shouldCacheStats: true);
        Assert.All([woken, fighter], character => Assert.Equal(35, character.GetStatValueByType(CharacterStatType.Attack)));
    }

    [Theory]
    [InlineData(-10, 60, false)]
    [InlineData(20, 40, true)]
    [InlineData(61, 0, false)]
    public void A_hero_is_busy_from_the_start_of_its_work_to_its_end(int secondsSinceStart, int left, bool isBusy)
    {
        using var home = new Household();
        var hero = home.Recruit(ANSA);
        (hero.StatusStartTime, hero.StatusCostSeconds) = (home.Clock.Now.AddSeconds(-secondsSinceStart).toTimestamp(), 60);
        // The time left stays between 0 and the full 60 seconds. A start 10 seconds ahead gives 60
        // and not 70, and the hero is not yet busy; 61 seconds after the start it gives 0 and not
        // -1.
        Assert.Equal((left, isBusy), (hero.StatusSecondsLeft, hero.IsCurrentlyBusy));
    }

    [Fact]
    public void The_first_heroes_cannot_be_sacrificed_by_mistake()
    {
        using var home = new Household();
        // The lock is decided at recruitment: the first five heroes get it, the sixth does not.
        Assert.Equal([true, true, true, true, true, false], Enumerable.Range(0, 6).Select(_ => home.Recruit(ANSA).Data.isSacrificeLocked));
    }

    [Fact]
    public void Room_in_the_army_costs_more_each_time_until_the_last_price()
    {
        using var home = new Household();
        var army = home.Get<IArmyCapSizeManager>();
        var prices = new List<int>();
        for (var purchase = 0; purchase < 7; purchase++)
        {
            // The price is noted before the purchase that raises it. It grows by 20 up to 100 and
            // then stays there.
            prices.Add(army.NextUpgradeCostInDiamonds);
            army.UpgradeCap();
        }
        Assert.Equal([20, 40, 60, 80, 100, 100, 100], prices);
        home.Recruit(ANSA);
        // After seven purchases the army holds 35. One hero is in it, so 34 more fit and 35 do
        // not.
        Assert.True(army.CanRecruitMoreHeroes(34));
        Assert.False(army.CanRecruitMoreHeroes(35));
    }

    [Fact]
    public void Deeds_are_counted_for_each_list_of_missions()
    {
        using var home = new Household();
        var deeds = home.Get<IPlayerActionsCountManager>();
        // The first call adds 2 to each list except Lifetime, the second adds 3 to the weekly list
        // alone, and the reset clears the daily one. That leaves 0, 0, 2 + 3 = 5 and 2.
        deeds.UpdateActionCount(MissionType.RankUpHero, 2, excludedSideQuestTypes: [SideQuestType.Lifetime]);
        deeds.UpdateActionCount(MissionType.RankUpHero, 3, specificSideQuestType: SideQuestType.WeeklyTemplate);
        deeds.ResetCounters(SideQuestType.DailyTemplate, null, resetAll: true);
        Assert.Equal([0, 0, 5, 2], new[] { SideQuestType.Lifetime, SideQuestType.DailyTemplate, SideQuestType.WeeklyTemplate, SideQuestType.Seasonal }
            .Select(questType => deeds.GetActionCount(MissionType.RankUpHero, questType)));
    }

    [Theory]
    [InlineData("strct.Mill", "", CharacterWorldStatus.RuzOriArena, true)]
    [InlineData("strct.Mill", "Mill", CharacterWorldStatus.AssignedToStructure, false)]
    [InlineData("strct.Mill", "Forge", CharacterWorldStatus.AssignedToStructure, true)]
    [InlineData("mwtw_dfnc", "Forge", CharacterWorldStatus.AssignedToStructure, true)]
    [InlineData("mwtw_dfnc", "", CharacterWorldStatus.RuzOriArena, false)]
    [InlineData("campaign", "Forge", CharacterWorldStatus.AssignedToStructure, false)]
    public void A_hero_works_in_one_place_at_a_time(string party, string structure, CharacterWorldStatus status, bool isLocked)
    {
        using var home = new Household();
        var hero = home.Recruit(ANSA);
        (hero.AssignedStructureId, hero.Status) = (structure, status);
        // A worker is free for its own structure but locked for another one and for the defence
        // party. The campaign does not mind the work. A hero in the arena is locked for a
        // structure, but not for the defence.
        Assert.Equal(isLocked, hero.IsLocked(party));
    }

    [Theory]
    [InlineData("4 3 2 1 0", "4 3 2 1 0")]
    [InlineData("0 0 7", "0 1 2")]
    [InlineData("1 1 0 -1", "1 2 0 3")]
    [InlineData("9 9 9 9 0 1 2", "1 2 3 4 0")]
    public void Everybody_in_a_saved_party_has_a_place_of_their_own(string positions, string fixedUpgrades)
    {
        var party = positions.Split(' ').Select((position, id) => new CharacterAssignment(id, int.Parse(position))).ToList();
        // Works in place. The list is cut to five, the first holder of a valid position from 0 to
        // 4 keeps it, and the others take the lowest free ones. In "1 1 0 -1" the second member
        // gets 2, because 0 belongs to the third.
        party.FixAssignmentsIfNeeded();
        Assert.Equal(fixedUpgrades, string.Join(' ', party.Select(member => member.position)));
    }

    [Fact]
    public void A_record_that_was_changed_by_itself_can_be_loaded_anew()
    {
        using var home = new Household();
        foreach (var baseId in new[] { ANSA, BRAM, EMBER }) home.Recruit(baseId);
        var player = home.Player;
        // These changes touch only the saved records; the live heroes know nothing of them until
        // the reload. After the removal, index 0 is Bram, since dragons are kept in a list of
        // their own.
        player.data.characters.RemoveAll(hero => hero.baseId == ANSA);
        player.data.characters[0].serialId = 70;

        player.ForceReloadFromSavedData();
        var bram = Assert.Single(player.AllCharacters);
        Assert.Equal((BRAM, 70, EMBER), (bram.BaseId, bram.SerialId, Assert.Single(player.AllDragons).BaseId));
        // The party must be rebuilt too, or it would still hold the removed hero and the old
        // object for Bram.
        Assert.Equal([bram], player.Party);
        Assert.Equal((bram, false), (player.GetCharacterBySerialId(70), player.HasCharacterInArmy(ANSA)));
    }

    [Fact]
    public void Only_the_party_has_a_place_of_its_own()
    {
        using var home = new Household();
        // The loop recruits one hero more than the party can hold. Asking for the reserves must
        // still return nothing, despite the one left over.
        for (var number = 0; number <= IPlayer.PARTY_MAX_SIZE; number++) home.Recruit(ANSA);
        Assert.Equal(home.Player.Party, home.Player.GetCharactersByStatusAndAssignmentLocation(CharacterWorldStatus.Party));
        Assert.Empty(home.Player.GetCharactersByStatusAndAssignmentLocation(CharacterWorldStatus.Reserves));
    }

    [Fact]
    public void A_dragon_that_the_content_lacks_stays_in_the_save_and_keeps_its_number()
    {
        const int Unknown = 98_765, Serial = 50;
        using var home = new Household();
        home.Recruit(ANSA);
        home.Player.data.Dragons.Add(new(Unknown, 1, 1, 0) { serialId = Serial });

        using var later = home.Restart();

        // The next serial number is counted from all saved dragons, including the one without
        // content. Otherwise 51 could not be expected, and a number might be given out twice.
        Assert.Equal(Serial + 1, later.Recruit(EMBER).SerialId);
        Assert.Equal([EMBER, Unknown], later.Player.data.Dragons.Select(dragon => dragon.baseId));
    }

    [Fact]
    public void A_new_hero_for_the_reserves_takes_the_first_free_place_and_a_dragon_none()
    {
        using var home = new Household();
        var (player, first, second) = (home.Player, home.Recruit(ANSA), home.Recruit(ANSA));
        // This leaves a gap after the first hero, so the new one must take place 1 and not 5.
        second.ReservesPosition = 4;
        var (hero, dragon) = (Create(BRAM), Create(EMBER));

        player.AddCharacterToReserves(hero);
        player.AddCharacterToReserves(dragon);

        Assert.Equal([first.Data, second.Data, hero.Data], player.data.characters);
        Assert.Equal((1, 3, CharacterWorldStatus.Reserves), (hero.ReservesPosition, hero.SerialId, hero.Status));
        Assert.Empty(player.AllDragons);

        // Creates a character without putting it into the army; that is left to
        // AddCharacterToReserves.
        ICharacter Create(int id) => home.Get<ICharacterFactory>().CreateWithBaseInitials(id, player);
    }
}
