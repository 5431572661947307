/*
 * Tests PartyDraft, the party a player puts together before a battle, on a Household with real
 * heroes. Save writes a party under a key, Draft opens a new draft for that key, Toggle taps a
 * hero or dragon in or out, and Persist writes the result back. Shown turns a draft into one line
 * of text for comparison. A second Draft with the same key therefore reveals what was really
 * saved. The class is itself the training lock helper, so a test decides who is in training.
 */
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Game.Players;
using Game.Stages;
using Game.Workshops.TrainingGrounds;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.PartySelection;

public sealed class PartyDraftTests : IDisposable, ITrainingGroundsLockHelper
{
    /// <summary>
    /// The order counts: Recruit(3) brings the first three, and a small army fills its places in
    /// this order.
    /// </summary>
    static readonly string[] names = ["aldric", "kaya", "ambrose", "pip", "robin", "lioba", "hrolf", "zizra"];
    static readonly BattleRule legendary = new() { Type = BattleRuleType.Rarity, Rarity = ObjectRarity.Legendary };
    readonly FakeDisk disk = new();
    /// <summary>
    /// Whoever is in here counts as locked, since Draft passes this class on as the Training
    /// dependency.
    /// </summary>
    readonly HashSet<ICharacter> training = [];
    /// <summary>
    /// Not readonly, because one test closes the game and starts it again.
    /// </summary>
    Household home;

    public PartyDraftTests() => home = new(disk, content: EarlyFeatures.Content);

    public void Dispose() => home.Dispose();

    bool ITrainingGroundsLockHelper.IsLocked(ICharacter character) => training.Contains(character);
    void ITrainingGroundsLockHelper.ShowLockDialog(ICharacter character, Action onAccept) { }

    /// <summary>
    /// Armies of 3 and 5 fill vacant places by themselves, an army of 6 doesn't, and neither does a
    /// structure such as "strct.mine". Saved heroes keep their places: with aldric saved in place
    /// 3, kaya and ambrose take 0 and 1. In the last case there are three places, so robin, saved
    /// in place 3, moves to the free place 1 and nothing is left for kaya.
    /// </summary>
    [Theory]
    [InlineData(3, "", "test", 5, "aldric kaya ambrose - -"), InlineData(3, "- - - aldric", "test", 5, "kaya ambrose - aldric -")]
    [InlineData(6, "- kaya", "test", 5, "- kaya - - -"), InlineData(6, "", "test", 5, "- - - - -"), InlineData(3, "", "strct.mine", 5, "- - - - -")]
    [InlineData(5, "", "test", 2, "aldric kaya"), InlineData(6, "aldric - pip robin kaya", "test", 3, "aldric robin pip")]
    public void A_party_comes_back_as_saved_and_a_small_army_comes_along_by_itself(int owned, string saved, string key, int places, string expected)
    {
        Recruit(owned);
        Save(key, saved);
        Assert.Equal(expected, Shown(Draft(key, places)));
    }

    /// Towers and party share their heroes: a hero with another task must be released before he joins a party, and then stays in it.
    [Fact]
    public void Who_fights_off_raiders_guards_the_tower_until_the_next_ones()
    {
        Recruit(8);
        var (moss, ember) = (home.Recruit(RealContent.IdOf("moss")), home.Recruit(RealContent.IdOf("ember")));
        Save("strct.tower", "lioba hrolf kaya ambrose pip");
        foreach (var name in (string[])["aldric", "zizra"]) Hero(name).Status = CharacterWorldStatus.RuzOriArena;
        (Hero("robin").AssignedStructureId, ember.AssignedStructureId) = ("mine", "mine");

        var fight = AgainstRaiders();
        // Leaving frees places 0 and 1. The next hero gets the one freed last, which is why aldric
        // appears in place 1 below and place 0 stays empty.
        foreach (var leaving in (string[])["lioba", "hrolf"]) fight.Toggle(Hero(leaving));
        ICharacter[] tied = [Hero("aldric"), Hero("robin"), ember];
        // The arena and the mine both hold on to their people, dragons included: Toggle refuses
        // them until they are released.
        Assert.All(tied, one => Assert.Equal((true, false), (fight.IsAssignedElsewhere(one), fight.Toggle(one))));
        home.Get<CharacterAssignmentRemover>().FromArena(Hero("aldric"));
        Assert.True(fight.Toggle(Hero("aldric")) && fight.Toggle(moss));
        fight.Persist();

        // The party saved during the attack is also the tower's party in peace, with the dragon as
        // sixth word.
        Assert.Equal("- aldric kaya ambrose pip moss", Shown(AgainstRaiders()));
        Assert.Equal("- aldric kaya ambrose pip moss", Shown(Draft("strct.tower")));

        PartyDraft AgainstRaiders() => Draft("strct.tower", stage: new TowerAttackStageData([], null, null));
    }

    [Theory]
    [InlineData(PartyRuleType.AtLeast, 2, "aldric pip kaya robin hrolf"), InlineData(PartyRuleType.AtMost, 1, "aldric kaya robin hrolf zizra")]
    public void Who_would_spoil_a_party_is_known(PartyRuleType type, int count, string party)
    {
        Recruit(8);
        Save("zbtl_magma", party);
        var rule = new PartyBattleRule { Type = type, RequiredCount = count, Rules = [BattleRule.CreateFactionRequirement(CharacterFaction.ArmsReach)] };
        var draft = Draft("zbtl_magma", rules: new() { PartyRules = [rule] });
        // Makes sure the party stands exactly at the limit of its rule, where one change decides.
        Assert.Equal((5, count), (draft.Heroes.Count, draft.Heroes.Count(hero => hero.Faction == CharacterFaction.ArmsReach)));

        // The party changes while Heroes is being walked through, so Toggle must not alter the
        // list that was handed out.
        foreach (var leaving in draft.Heroes)
        {
            draft.Toggle(leaving);
            // Four are left, and each outsider is tried as the fifth. With at least 2 required and
            // one of the two gone, anyone from another faction would spoil the party. With at most
            // 1 allowed and that one still there, a second would.
            Assert.All(home.Player.AllCharacters.Except(draft.Heroes), hero => Assert.Equal(!rule.IsPartyValid([.. draft.Heroes, hero]), draft.WouldBreakRules(hero)));
            draft.Toggle(leaving);
        }
    }

    [Fact]
    public void Who_is_gone_training_forbidden_or_defending_leaves_the_others_their_places()
    {
        Recruit(8);
        Save("strct.mine", "aldric kaya ambrose pip zizra");
        home.Player.RemoveCharacterFromPlayer(Hero("aldric"), force: true);
        training.Add(Hero("ambrose"));
        Hero("pip").Status = CharacterWorldStatus.RuzOriArena;
        // aldric is gone, ambrose trains and pip is in the arena. Their places stay empty instead
        // of the others moving up.
        Assert.Equal("- kaya - - zizra", Shown(Draft("strct.mine")));
        Assert.Equal("- - - - zizra", Shown(Draft("strct.mine", rules: new() { IndividualRules = [new() { Type = BattleRuleType.Faction, Faction = Hero("zizra").Faction }] })));
    }

    [Fact]
    public void A_small_armys_worker_is_not_called_to_the_gate()
    {
        Recruit(3);
        Hero("kaya").AssignedStructureId = "mine";
        // At the gate kaya's work in the mine keeps her out, and her place stays empty. In an
        // ordinary battle the same assignment doesn't matter.
        Assert.Equal("aldric - ambrose - -", Shown(Draft("mwtw_dfnc")));
        Assert.Equal("aldric kaya ambrose - -", Shown(Draft()));
    }

    [Theory]
    [InlineData(PartyRuleType.AtMost, true), InlineData(PartyRuleType.AtLeast, false)]
    public void Only_a_demand_narrows_the_dragons(PartyRuleType type, bool mayCome)
    {
        var dragon = home.Recruit(RealContent.IdOf("moss"));
        // The test would prove nothing with a legendary dragon, which satisfies the demand anyway.
        Assert.NotEqual(ObjectRarity.Legendary, dragon.Rarity);
        Assert.Equal(mayCome, Draft(rules: new() { PartyRules = [new() { Type = type, Rules = [legendary] }] }).Toggle(dragon));
    }

    [Fact]
    public void The_list_turns_to_the_dragons_when_five_stand_without_one()
    {
        Recruit(8);
        var (draft, dragon) = (Draft(), home.Recruit(RealContent.IdOf("moss")));
        (ICharacter Tapped, bool IsDragonMode)[] story =
        [
            .. names[..4].Select(name => (Hero(name), false)), (Hero("robin"), true), (dragon, true), (Hero("robin"), false), (Hero("lioba"), false),
            (dragon, true), (Hero("lioba"), false), (dragon, false),
        ];
        // The steps run in order on one draft. The fifth hero turns the mode on, and choosing the
        // dragon leaves it on. It goes off when robin leaves, and lioba as new fifth doesn't turn
        // it on while a dragon is chosen. Removing the dragon with five standing turns it on
        // again. A refused tap would count as false.
        Assert.Equal(story.Select(step => step.IsDragonMode), story.Select(step => draft.Toggle(step.Tapped) && draft.IsInDragonSelectionMode));
    }

    [Fact]
    public void Five_who_break_a_rule_of_the_party_look_for_a_dragon_too()
    {
        Recruit(8);
        home.Recruit(RealContent.IdOf("moss"));
        var nobodyLikeHim = new PartyBattleRule { Type = PartyRuleType.AtMost, Rules = [BattleRule.CreateFactionRequirement(Hero(names[0]).Faction)] };
        var draft = Draft(rules: new() { PartyRules = [nobodyLikeHim] });
        foreach (var name in names[..5]) draft.Toggle(Hero(name));
        // Being invalid must not hold the list back on the heroes.
        Assert.Equal((false, true), (draft.IsPartyValid, draft.IsInDragonSelectionMode));
    }

    [Fact]
    public void A_battle_without_dragons_neither_takes_the_saved_one_along_nor_forgets_it()
    {
        var (draft, dragon) = (Draft(), home.Recruit(RealContent.IdOf("moss")));
        draft.Toggle(dragon);
        draft.Persist();
        var onFoot = Draft(withDragon: false);
        Assert.Null(onFoot.Battle.FriendlyDragon);
        // Saving from a battle without dragons must leave the stored dragon alone, or the next
        // ordinary draft would have lost it.
        onFoot.Persist();
        Assert.Same(dragon, Draft().SelectedDragon);
    }

    [Fact]
    public void A_dragon_comes_along_where_the_player_has_chosen_it()
    {
        Recruit(3);
        var (moss, ember) = (home.Recruit(RealContent.IdOf("moss")), home.Recruit(RealContent.IdOf("ember")));
        var draft = Draft();
        // Heroes of a small army join unasked, a dragon doesn't.
        Assert.Null(draft.SelectedDragon);
        // A tap on another dragon replaces the chosen one, and a second tap on the same one sends
        // it away.
        foreach (var (tapped, expected) in new (ICharacter, ICharacter?)[] { (moss, moss), (ember, ember), (ember, null) })
        {
            draft.Toggle(tapped);
            draft.Persist();
            Assert.Same(expected, Draft().SelectedDragon);
        }
    }

    [Theory]
    [InlineData(1, 5), InlineData(2, 3), InlineData(3, 1)]
    public void Whatever_is_tapped_nobody_stands_twice_and_what_is_saved_is_what_was_shown(int seed, int places)
    {
        Recruit(8);
        var (random, saved) = (new Random(seed), new Dictionary<int, string>());
        ICharacter[] all = [.. home.Player.AllCharacters, home.Recruit(RealContent.IdOf("moss")), home.Recruit(RealContent.IdOf("ember"))];
        // One hero is locked for the whole run and must not get in by any way.
        training.Add(all[seed]);
        var draft = Draft(places: places, preset: 0);
        // Of 64 steps about 8 choose a place, 49 tap someone and 7 save and change the preset. The
        // chosen place can lie beyond the last one when there are fewer than five, which the draft
        // has to bear.
        for (var i = 0; i < 300; i++)
        {
            if (random.Next(8) == 0) draft.ChoosePlace(random.Next(5));
            else if (random.Next(8) > 0) draft.Toggle(all[random.Next(all.Length)]);
            else
            {
                draft.Persist();
                saved[draft.Battle.PartyKeyPreset!.Value] = Shown(draft);
                draft.ChangePreset(random.Next(3));
                // A preset that was saved before must come back as it was shown then. One entered
                // for the first time has nothing to compare.
                if (saved.TryGetValue(draft.Battle.PartyKeyPreset.Value, out var before)) Assert.Equal(before, Shown(draft));
            }
            Assert.InRange(draft.Heroes.Count, 0, places);
            Assert.Distinct(draft.Heroes);
            Assert.DoesNotContain(all[seed], draft.Heroes);
            Assert.Equal(draft.Heroes, draft.Battle.localPlayerStartingArmy);
            // A hero's Position and his index in Places are two records of the same thing and must
            // agree after each step.
            Assert.All(draft.Heroes, hero => Assert.Same(hero, draft.Places[hero.Position]));
        }

        var last = draft.Battle.PartyKeyPreset;
        home.Dispose();
        // Starting from a copy of the disk proves that the presets were written and not just kept
        // in memory.
        home = new(disk.Copy(), content: EarlyFeatures.Content);
        Assert.Equal(last, home.Get<IGameProgressManager>().GetLastPickedPartyPreset("test"));
        // Taps made after the last Persist aren't in saved, so they must be missing here too.
        Assert.All(saved, preset => Assert.Equal(preset.Value, Shown(Draft(places: places, preset: preset.Key))));
    }

    /// <summary>
    /// Empty places become "-" and the dragon follows after the last place. Without a dragon the
    /// last part is empty, and Trim removes the space it leaves.
    /// </summary>
    static string Shown(PartyDraft draft) => string.Join(' ', draft.Places.Select(hero => hero?.CharClass ?? "-").Append(draft.SelectedDragon?.CharClass)).Trim();

    ICharacter Hero(string name) => home.Player.AllCharacters.First(hero => hero.CharClass == name);

    void Recruit(int count)
    {
        foreach (var name in names[..count]) home.Recruit(RealContent.IdOf(name));
    }

    /// <summary>
    /// "-" only moves the index on: "- kaya" saves kaya in place 1. An empty text saves an empty
    /// party. The heroes named must have been recruited, otherwise Hero throws.
    /// </summary>
    void Save(string key, string party) => home.Get<IGameProgressManager>().PersistParty(key, null,
        party.Split(' ').Index().Where(place => place.Item.Length > 1).Select(place => new CharacterAssignment(Hero(place.Item).SerialId, place.Index)));

    PartyDraft Draft(string key = "test", int places = BattleInfo.MaxPartySize, FullBattleRulesPack? rules = null, int? preset = null, bool withDragon = true, BaseBattleStageData? stage = null)
    {
        var nobody = home.Get<IPlayerFactory>().Create([], 0, null);
        var battle = new BattleInfo(home.Player, nobody)
        {
            PartyKeyPrefix = key,
            PartyKeyPreset = preset,
            forceDragonsSupport = withDragon,
            MaxHeroesCount = places,
            OverrideBattleRulesPack = rules,
            StageData = stage,
        };
        // Everything else comes from the household; only the training lock is answered by this
        // class.
        return new(battle, home.Get<PartyDraftDependencies>() with { Training = this });
    }
}
