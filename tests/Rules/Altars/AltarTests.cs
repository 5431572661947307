/*
 * Checks the altars, where heroes and dragons gain levels, ranks and abilities for offerings and
 * gold. A test creates its characters with Welcome, gets an altar for one of them from At, presses
 * heroes or uses items, and then calls PerformCharacterUpgrade, which returns null when nothing
 * was done. Neighbours takes the place of missions, fusions and training: it records what the
 * altars report and holds the switches that make a hero unavailable. xUnit creates the class anew
 * for each case, so household, neighbours and analytics are not shared between cases.
 */
using Game.Altars;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Dragons;
using Game.Fusion;
using Game.GetMore;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Localization;
using Tests.Analytics;
using Tests.Missions;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Altars.AltarType;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Altars;

public sealed class AltarTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);
    readonly Neighbours neighbours = new();
    readonly HeardAnalytics analytics = new();

    /// <summary>
    /// Enough gold for the dearest upgrade here, 50,000, so that no test is stopped by the price.
    /// </summary>
    public AltarTests() => Player.AddGold(1_000_000);

    IPlayer Player => home.Player;

    public void Dispose() => home.Dispose();

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(19, 0, 19)]
    [InlineData(20, 1, 0)]
    [InlineData(57, 2, 1)]
    [InlineData(100_000, 9, 96)]
    public void The_preview_counts_from_what_the_hero_holds_and_ends_with_the_rank(int xp, int levels, int inLevel)
    {
        var hero = Welcome("pip", level: 1);
        // The hero already holds 10 of the 30 experience for level 2, so 19 more raise nothing and
        // 20 raise one level. With 57 the total is 67, one above the 66 for level 3. The largest
        // amount stops after nine levels, at level 10, the limit of rank 1.
        hero.GainExperience(10, default);
        Assert.Equal(new(levels, inLevel), XpParams.Of(hero, xp));
    }

    [Fact]
    public void Tomes_and_heroes_bring_their_experience_for_their_price_and_the_limit_refuses_more()
    {
        Player.Stock(3);
        var (hero, green, trained) = (Welcome("seraphine", level: 1), Welcome("pip", level: 1), Welcome("pip", level: 3));
        var altar = (LevelUpAltarViewModel)At(LevelUp, hero);
        altar.OnCharacterPressed(green);
        altar.OnCharacterPressed(trained);
        altar.Items[0].UseItem();
        altar.Items[1].UseItem();
        // Each hero brings 40, the trained one also the 30 and 36 of its two levels, and the two
        // tomes 150 and 100: 396 in all. Each of the four offerings costs 50 gold.
        Assert.Equal((40 + 40 + 30 + 36 + 150 + 100, 4 * 50), (altar.GetXpToAddAfterSacrifice(), altar.GoldCost));

        // This tome fills the way to level 10, so neither another tome nor another hero is taken
        // after it.
        altar.Items[0].UseItem();
        Assert.False(altar.Items[1].IsPlusButtonInteractable);
        Assert.Equal(SacrificeObstacle.NotAllowed, altar.OnCharacterPressed(Welcome("pip")));

        // The hero being raised waits in the multi-battle queue, and the upgrade must take it out.
        Player.data.MultiBattleCharactersQueueSerialIds.Add(hero.SerialId);
        altar.PerformCharacterUpgrade();
        Assert.Empty(Player.data.MultiBattleCharactersQueueSerialIds);
        // The order counts too. Tomes are reported by kind, two of the first and one of the
        // second, and the question about the roster comes last, when the levels are already
        // reported.
        Assert.Equal(["CountSacrificeHeroes 2", "CountXpTomesUsed 2", "CountXpTomesUsed 1", "levels 9", "the roster"], neighbours.Counted);
        Assert.Equal(3, analytics.Events.Count);
        Assert.Contains("LevelsAdded=9", analytics.Events[^1], StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(LevelUp, "seraphine", 1, 10, 0, "Altars.DeadEndLevelLimit", RankUp)]
    [InlineData(LevelUp, "seraphine", 6, 210, 5, "Altars.DeadEndMaxLevelCanAscend", Ascend)]
    [InlineData(LevelUp, "seraphine", 6, 210, 6, "Altars.DeadEndMaxLevel", null)]
    [InlineData(LevelUp, "pip", 6, 210, 0, "Altars.DeadEndMaxLevel", null)]
    [InlineData(RankUp, "seraphine", 2, 29, 0, "Altars.NeedLevelToRankUp", LevelUp)]
    [InlineData(RankUp, "seraphine", 6, 200, 0, "Altars.DeadEndMaxRankCanLevel", LevelUp)]
    [InlineData(RankUp, "seraphine", 6, 210, 0, "Altars.DeadEndMaxRankCanAscend", Ascend)]
    [InlineData(RankUp, "seraphine", 6, 210, 6, "Altars.DeadEndMaxRank", null)]
    [InlineData(Ascend, "pip", 2, 20, 0, "Altars.NoCommonAscend", RankUp)]
    [InlineData(Ascend, "seraphine", 2, 20, 2, "Altars.LimitCanRank", RankUp)]
    [InlineData(Ascend, "seraphine", 6, 200, 6, "Altars.LimitCanLevel", LevelUp)]
    [InlineData(Ascend, "seraphine", 6, 210, 6, "Altars.MaxAscendReached", null)]
    [InlineData(Abilities, "seraphine", 1, 1, 0, "Altars.DeadEndNotEnoughScrolls", null)]
    [InlineData(LevelUp, "rime", 1, 1, 0, "Altars.Dragons.DeadEndPlayerLevel", null)]
    [InlineData(LevelUp, "rime", 1, 20, 0, "Altars.Dragons.DeadEndLevelLimit", null)]
    [InlineData(LevelUp, "rime", 6, 100, 0, "Altars.Dragons.DeadEndMaxLevel", null)]
    [InlineData(RankUp, "rime", 6, 1, 0, "Altars.Dragons.DeadEndMaxRank", null)]
    [InlineData(Abilities, "rime", 1, 1, 0, "Altars.Dragons.DeadEndNotEnoughSkillItems", null)]
    public void A_dead_end_tells_why_and_where_to_go_on(AltarType type, string who, int rank, int level, int ascension, string text, AltarType? way)
    {
        // The way on depends on what is still open to the character. At rank 6 and level 210
        // seraphine is sent to ascend while her ascension is 5, and nowhere once it is 6. Pip
        // cannot ascend and so gets no way at that level even with ascension 0.
        var altar = At(type, Welcome(who, rank, level, ascension));
        Assert.Equal(new(text.Translate(("displayLevelCap", 20)), way), altar.BlockReason);
        // A blocked altar asks no gold, and pressing its button anyway changes nothing and returns
        // null.
        Assert.Equal(0, altar.GoldCost);
        Assert.Null(altar.PerformCharacterUpgrade());
    }

    [Fact]
    public void The_locks_are_asked_in_their_order_and_none_lets_the_hero_through()
    {
        var (altar, hero) = (At(LevelUp, Welcome("seraphine", level: 1)), Welcome("pip", level: 1));
        var artifacts = home.Get<IPlayerArtifactsManager>();
        var sword = artifacts.CreateNewArtifact(artifactSetId: 1, ArtifactType.Weapon, rank: 1, extraSubModifiers: 0);
        artifacts.AddArtifactToPlayer(sword, new("Test"));
        (hero.Data.equippedArtifacts, sword.characterSerialId) = ([sword.serialId], hero.SerialId);
        (hero.AssignedStructureId, hero.Status, neighbours.Trainee, neighbours.WantedForFusion) = ("WoodMill", CharacterWorldStatus.RuzOriArena, hero, hero.BaseId);
        // By now all the obstacles hold at once, so each answer shows which one is asked first.
        // With a single obstacle at a time the order would stay untested.
        hero.LockSacrifice();

        (SacrificeObstacle, Action)[] locks =
        [
            (SacrificeObstacle.Arena, () => (hero.Status, hero.AssignedStructureId) = (CharacterWorldStatus.Reserves, "WoodMill")),
            (SacrificeObstacle.Structure, () => hero.AssignedStructureId = null),
            (SacrificeObstacle.Training, () => neighbours.Trainee = null),
            (SacrificeObstacle.Locked, hero.ToggleSacrificeLockedState),
            (SacrificeObstacle.Fusion, () => neighbours.WantedForFusion = 0),
            (SacrificeObstacle.Artifacts, () => home.Get<ArtifactOperations>().UnequipAll(hero)),
        ];
        // Each round expects the foremost obstacle and then removes just that one. The first
        // removal sets the structure again after the status, so the next obstacle stands whatever
        // the change of status does to it.
        foreach (var (obstacle, removeObstacle) in locks)
        {
            // The press comes first in the tuple, so the count is read after it and shows that the
            // refused hero was not put on the altar.
            Assert.Equal((obstacle, 0), (altar.OnCharacterPressed(hero), altar.SacrificesCount));
            removeObstacle();
        }
        Assert.Equal(SacrificeObstacle.None, altar.OnCharacterPressed(hero));
        Assert.NotNull(altar.PerformCharacterUpgrade());
        // The sacrificed hero wore this sword before; it must outlast him.
        Assert.NotNull(artifacts.GetArtifact(sword.serialId));
    }

    [Fact]
    public void Whoever_leaves_the_altar_keeps_lock_and_gear_and_whoever_goes_leaves_the_gear_behind()
    {
        var (altar, stays, goes) = (At(LevelUp, Welcome("seraphine", level: 1)), Welcome("pip", level: 1), Welcome("pip", level: 1));
        var artifacts = home.Get<IPlayerArtifactsManager>();
        foreach (var hero in new[] { stays, goes })
        {
            var sword = artifacts.CreateNewArtifact(artifactSetId: 1, ArtifactType.Weapon, rank: 1, extraSubModifiers: 0);
            artifacts.AddArtifactToPlayer(sword, new("Test"));
            artifacts.EquipArtifact(hero, sword);
            hero.LockSacrifice();
            // Unlock and ConfirmUnequip record the player's consent on the altar only. The hero's
            // own lock stays until the upgrade, as the check below shows.
            altar.Unlock(hero);
            altar.ConfirmUnequip(hero);
            Assert.Equal(SacrificeObstacle.None, altar.OnCharacterPressed(hero));
            Assert.True(hero.Data.isSacrificeLocked);             // in case the game is closed now
        }

        // Pressing a hero who is already on the altar takes him off again.
        altar.OnCharacterPressed(stays);
        // Leaving the altar also ends the consent, so the old lock is asked about again, and the
        // gear after it.
        Assert.Equal(SacrificeObstacle.Locked, altar.OnCharacterPressed(stays));
        stays.ToggleSacrificeLockedState();
        Assert.Equal(SacrificeObstacle.Artifacts, altar.OnCharacterPressed(stays));

        Assert.NotNull(altar.PerformCharacterUpgrade());
        // The first sword still belongs to the hero who stayed. The second has the serial id 0, so
        // nobody wears it.
        Assert.Equal([stays.SerialId, 0], artifacts.Artifacts.Values.Select(sword => sword.characterSerialId));
    }

    [Fact]
    public void Whoever_gives_away_one_for_a_fusion_is_asked_about_the_next()
    {
        var (altar, pip, duplicate) = (At(LevelUp, Welcome("seraphine", level: 1)), Welcome("pip", level: 1), Welcome("pip", level: 1));
        neighbours.WantedForFusion = pip.BaseId;
        Assert.Equal(SacrificeObstacle.Fusion, altar.OnCharacterPressed(pip));
        // The consent holds for this one press. The duplicate has the same base id and is stopped
        // again, because agreeing to lose one pip says nothing about the next.
        Assert.Equal((SacrificeObstacle.None, SacrificeObstacle.Fusion), (altar.OnCharacterPressed(pip, ignoreFusion: true), altar.OnCharacterPressed(duplicate)));
        Assert.Equal([pip], altar.SacrificedCharacters);
    }

    [Fact]
    public void The_altar_says_so_when_only_locked_heroes_could_help()
    {
        var altar = At(RankUp, Welcome("seraphine", level: 10));
        // Locks everyone the player has so far, so that the spare hero below is the only one free
        // to be offered.
        foreach (var hero in Player.AllCharacters) hero.LockSacrifice();
        var spare = Welcome("pip", level: 1);
        Assert.StartsWith("Altars.ChooseOfferings".Translate(), altar.StepGuideText);
        // The altar is not told about the lock, yet its text changes: the guide goes by the
        // present state of the heroes.
        spare.LockSacrifice();
        Assert.StartsWith("Altars.ChooseLocked".Translate(), altar.StepGuideText);
    }

    [Fact]
    public void Whom_the_player_would_miss_is_known_before_anybody_is_gone()
    {
        var altar = At(LevelUp, Welcome("seraphine", level: 1));
        ICharacter[] offered = [Welcome("pip", level: 1), Welcome("pip", level: 1), Welcome("pip", level: 2), Welcome("brom", level: 1)];
        // This pip is not offered, so one stays with the player and the first pip of the list is
        // no loss.
        Welcome("pip");
        Player.data.GetSagaProgressData(SagaDifficulty.Hard).PersistParty("anywhere", [new(offered[1].SerialId, 0)], []);
        foreach (var hero in offered) altar.OnCharacterPressed(hero);
        // All but the first are missed: the second pip stands in a saved party, the third has been
        // trained to level 2, and brom has no other of his kind.
        Assert.Equal(offered[1..], altar.MissedCharacters);
    }

    [Fact]
    public void Who_defends_the_arena_leaves_it_for_the_altar_only_if_the_player_agrees()
    {
        var (altar, hero) = (At(LevelUp, Welcome("seraphine", level: 1)), Welcome("pip", level: 1));
        hero.Status = CharacterWorldStatus.RuzOriArena;
        altar.HandleUnAssignInteraction(hero, didAccept: false);
        Assert.Equal((CharacterWorldStatus.RuzOriArena, 0), (hero.Status, altar.SacrificesCount));
        // Consent does both steps at once: the hero goes back to the reserves and onto the altar,
        // without another press.
        altar.HandleUnAssignInteraction(hero, didAccept: true);
        Assert.Equal((CharacterWorldStatus.Reserves, 1), (hero.Status, altar.SacrificesCount));
        // The refusal is reported as well, so there are two events, and only the second says that
        // the hero was unassigned.
        Assert.Equal([false, true], analytics.Events.Select(text => text.Contains("DidUnassign=True", StringComparison.Ordinal)));
    }

    [Fact]
    public void What_is_gone_or_locked_when_the_button_is_pressed_leaves_the_altar_and_nothing_happens()
    {
        var (hero, spare) = (Welcome("kaya", level: 1), Welcome("pip", level: 1));
        Player.Stock(1);
        var (gold, level) = (Player.gold, At(LevelUp, hero));
        level.Items[0].UseItem();
        level.Items[1].UseItem();
        // Takes the tome from the inventory behind the altar's back, as if it had been spent
        // elsewhere after it was chosen.
        level.Items[0].ReduceItemsFromInventory();
        Assert.Null(level.PerformCharacterUpgrade());
        // Only the missing tome leaves the altar; the other one stays chosen.
        Assert.Equal((3, 1), (level.Items.Count, level.SacrificesCount));

        level.OnCharacterPressed(spare);
        spare.LockSacrifice();
        Assert.Null(level.PerformCharacterUpgrade());

        var abilities = (AbilitiesAltarViewModel)At(Abilities, hero);
        abilities.OnScrollPressed(0);
        // The same for the abilities altar: the chosen scroll is gone before the button is
        // pressed.
        Player.SubtractItemFromInventory(PurchaseableItemTypes.SkillScroll, SkillScrollRarityToItemId(abilities.ChosenScroll!.Value), 1);
        Assert.Null(abilities.PerformCharacterUpgrade());
        Assert.Equal((gold, 1, 0), (Player.gold, hero.Level, hero.TotalAbilityUpgrades));
    }

    [Fact]
    public void Who_learns_the_last_level_of_the_rank_while_standing_here_is_offered_nothing_more()
    {
        var hero = Welcome("seraphine", level: 9);
        Player.Stock(1);
        var (altar, gold) = (At(LevelUp, hero), Player.gold);
        altar.Items[0].UseItem();
        (neighbours.Trainee, neighbours.IsLessonOver) = (hero, true);
        // The altar lets the training finish first, which lifts the hero from 9 to 10, the limit
        // of rank 1. The tome would then be wasted, so the upgrade is called off and tome and gold
        // are kept.
        Assert.Null(altar.PerformCharacterUpgrade());
        Assert.Equal((10, gold, 1), (hero.Level, Player.gold, altar.Items[0].ItemsAvailable));
    }

    [Fact]
    public void The_last_hero_is_not_fed_to_a_dragon()
    {
        // A dragon's level is bound to the player's, and at too low a player level the altar would
        // be a dead end before any hero is asked about.
        Player.IncreaseLevelTo(20);
        var (altar, last) = (At(LevelUp, Welcome("moss", level: 1)), Welcome("seraphine"));
        // The list is copied first, because removing characters changes the collection it is read
        // from.
        foreach (var other in Player.AllCharacters.Except([last]).ToList()) Player.RemoveCharacterFromPlayer(other, force: true);
        Assert.Equal(SacrificeObstacle.LastHero, altar.OnCharacterPressed(last));
    }

    [Fact]
    public void The_Mega_soul_stands_alone_and_carries_to_the_last_rank_with_all_that_wakes_on_the_way()
    {
        Player.Stock(1);
        Player.AddItemToInventory(PurchaseableItemTypes.MegaHeroSoul, ITEM_ID_MEGA_HERO_SOUL, 2);
        var (altar, peer, gold) = (At(RankUp, Welcome("seraphine", rank: 2)), Welcome("pip", rank: 2), Player.gold);
        altar.OnCharacterPressed(peer);
        // The peer was chosen before, and the soul must push him off: he is still with the player
        // after the upgrade.
        altar.UseAlone(altar.Items[0]);
        Assert.Equal((2, false), (altar.SacrificesCount, altar.Items[0].IsPlusButtonInteractable));

        var result = altar.PerformCharacterUpgrade()!;
        Assert.Equal((6, 151, gold - 50_000), (result.CharacterAfter.Rank, result.CharacterAfter.Level, Player.gold));
        Assert.Contains(peer, Player.AllCharacters);
        // One count covers all four ranks from 2 to 6, but each rank on the way is also reported
        // singly, so that missions for a middle rank are not skipped.
        Assert.Equal(["CountRankUpHeroes 4", "rank 3", "rank 4", "rank 5", "rank 6", "the roster"], neighbours.Counted);
        Assert.NotEmpty(result.UnlockedAbilityLikes);
        Assert.DoesNotContain(result.CharacterAfter.CharacterAbilities[0], result.UnlockedAbilityLikes);
    }

    [Fact]
    public void A_free_rank_up_is_free_once_and_twins_are_counted()
    {
        home.Get<FreeRankUpProvider>().SetShouldGiveFreeRankup();
        var (altar, gold) = (At(RankUp, Welcome("pip")), Player.gold);
        altar.OnCharacterPressed(Welcome("pip"));
        altar.PerformCharacterUpgrade();
        // The first upgrade used up the free one: the gold is untouched, and a new altar asks 500
        // again.
        Assert.Equal((gold, 500), (Player.gold, At(RankUp, Welcome("pip")).GoldCost));
        // The offering had the same base id as the hero who rose, which makes it a duplicate.
        Assert.Contains("CountRankUpHeroesBySacrificingDuplicates 1", neighbours.Counted);
    }

    /// Levels 2 to 5 need 30, 66, 109 and 159 experience. The foods give 20, 60 and 180.
    [Theory]
    [InlineData(20, 9, 9, 9, 4, "0 2 0", 4)]
    [InlineData(20, 9, 0, 0, 3, "4", 3)]
    [InlineData(20, 0, 0, 9, 2, "1", 5)]
    [InlineData(20, 2, 0, 0, 9, "2", 2)]
    [InlineData(4, 9, 9, 9, 4, "3 1 0", 4)]
    [InlineData(4, 0, 0, 9, 4, "1", 4)]
    [InlineData(20, 9, 9, 9, 1, "0 0 0", 1)]
    public void The_automatic_fill_takes_large_food_first_and_spills_only_at_the_limit(int playerLevel, int tiny, int small, int medium, int wanted, string used, int reached)
    {
        Player.IncreaseLevelTo(playerLevel);
        // Food of another color, which must not be offered to this dragon: the expected amounts
        // have no place for it.
        Player.AddItemToInventory(PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(DragonFoodColor.Red, DragonFoodSize.Huge), 5);
        // Sizes with amount 0 are not added, so the altar lists only what is held; with tiny food
        // alone the answer is a single number.
        foreach (var (size, amount) in new[] { tiny, small, medium }.Index().Where(held => held.Item > 0))
            Player.AddItemToInventory(PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(DragonFoodColor.Blue, (DragonFoodSize)size), amount);
        var altar = (DragonLevelUpAltarViewModel)At(LevelUp, Welcome("rime", level: 1));
        // Level 4 needs 109. One medium would give 180 and reach level 5, so two small ones are
        // taken, 120 in all. If level 4 is also the limit, the surplus is lost, and one small with
        // three tiny ones is chosen. Medium food alone overshoots to level 5, as nothing smaller
        // is there. AutoFill stands first in the tuple because the amounts are read after it.
        Assert.Equal((reached, used), (altar.AutoFill(wanted), string.Join(' ', altar.Items.Select(food => food.ItemsUsed))));
    }

    [Fact]
    public void Jokers_become_no_more_shards_than_the_next_rank_lacks()
    {
        var (dragon, jokers, shards) = (Welcome("rime", level: 1), home.Get<JokerShards>(), home.Get<IPlayerShardsManager>());
        Player.Stock(25);
        // Leaves the dragon exactly 10 shards short, so 11 jokers are refused as a whole and 10
        // are taken. Of the 25 jokers 15 remain, but none can be redeemed before the rank up.
        shards.AddShards(dragon.BaseId, jokers.ShardsNeededForNextRank(dragon) - 10);
        Assert.False(jokers.TryRedeem(dragon, 11));
        Assert.True(jokers.TryRedeem(dragon, 10));
        Assert.Equal((15, 0, true), (jokers.JokerShardsOwned(dragon), jokers.MaxRedeemable(dragon), jokers.IsReadyForRankUp(dragon)));
        // The remaining 15 do not count for every dragon: ember finds none.
        Assert.Equal(0, jokers.JokerShardsOwned(Welcome("ember", level: 1)));
    }

    [Theory]
    [InlineData(3, 10, 7, 9, 6)]
    [InlineData(3, 10, 50, 9, 9)]
    [InlineData(3, 2, 1, 0, 0)]
    [InlineData(0, 10, 4, 0, 0)]
    public void The_picker_keeps_to_whole_steps(int step, int most, int typed, int max, int amount)
    {
        var picker = new AmountPickerViewModel();
        picker.Setup(step, most, minAmount: 0, startingAmount: 0);
        picker.SetAmount(typed);
        // Both numbers are rounded down to the step: with step 3 a most of 10 becomes 9 and a
        // typed 7 becomes 6. If the most is below one step, or the step is 0, nothing can be
        // picked.
        Assert.Equal((max, amount), (picker.MaxAmount, picker.Amount));
    }

    ICharacter Welcome(string name, int rank = 1, int? level = null, int ascension = 0)
    {
        var character = Player.Welcome(home.Get<ICharacterFactory>(), name, rank, level, ascension);
        // Nobody starts locked, so a lock is there only where a test sets it.
        character.Data.isSacrificeLocked = false;
        return character;
    }

    BaseAltarViewModel At(AltarType type, ICharacter target)
    {
        // The copy differs from the real services in these four only. One object plays three of
        // them, so the tests find all reports in one list, in the order they came.
        var services = home.Get<AltarDependencies>() with { Missions = neighbours, Fusions = neighbours, Training = neighbours, Analytics = analytics };
        var altar = services.CreateAltars(target.IsDragon).Single(one => one.Type == type);
        altar.SetTargetCharacter(target);
        return altar;
    }

    sealed class Neighbours : NoQuests, IRequiredHeroWarnings, ITrainingGroundsLockHelper
    {
        public List<string> Counted { get; } = [];
        public ICharacter? Trainee { get; set; }
        public int WantedForFusion { get; set; }
        public bool IsLessonOver { get; set; }

        public override void NotifyCountMission(ICountMissionPayload payload)
        {
            // Counts of zero are dropped, so the lists in the tests name only what really advanced
            // a mission.
            if (payload is CountGenericMissionPayload { AddToProgress: > 0 } count) Counted.Add($"{count.MissionType} {count.AddToProgress}");
        }

        public override void NotifyQueryMissions() => Counted.Add("the roster");
        public override void PlayerHeroLevelUp(int levels) => Counted.Add($"levels {levels}");
        public override void PlayerHeroRankUp(int rank) => Counted.Add($"rank {rank}");
        /// <summary>
        /// Compares base ids, so all heroes of the same kind are wanted together.
        /// </summary>
        public bool IsCharacterRequiredForAnyActiveFusion(int characterId) => characterId == WantedForFusion;
        public bool IsLocked(ICharacter character) => character == Trainee;
        public void ShowLockDialog(ICharacter character, Action onAccept) { }

        public void RestartCharacterTraining(ICharacter character)
        {
            // Gives the experience of the next level when the altar restarts the training, so a
            // hero can rise in the middle of an upgrade.
            if (IsLessonOver) character.GainExperience(character.ExperienceNeededForNextLevel, default);
        }
    }
}
