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
    static readonly string[] names = ["aldric", "kaya", "ambrose", "pip", "robin", "lioba", "hrolf", "zizra"];
    static readonly BattleRule legendary = new() { Type = BattleRuleType.Rarity, Rarity = ObjectRarity.Legendary };
    readonly FakeDisk disk = new();
    readonly HashSet<ICharacter> training = [];
    Household home;

    public PartyDraftTests() => home = new(disk, content: EarlyFeatures.Content);

    public void Dispose() => home.Dispose();

    bool ITrainingGroundsLockHelper.IsLocked(ICharacter character) => training.Contains(character);
    void ITrainingGroundsLockHelper.ShowLockDialog(ICharacter character, Action onAccept) { }

    [Theory]
    [InlineData(3, "", "test", 5, "aldric kaya ambrose - -"), InlineData(3, "- - - aldric", "test", 5, "- - - aldric -")]
    [InlineData(6, "- kaya", "test", 5, "- kaya - - -"), InlineData(3, "", "strct.mine", 5, "- - - - -"), InlineData(5, "", "test", 2, "aldric kaya")]
    [InlineData(6, "aldric - pip robin kaya", "test", 3, "aldric robin pip")]
    public void A_party_comes_back_as_saved_and_a_small_army_comes_along_by_itself(int owned, string saved, string key, int places, string expected)
    {
        Recruit(owned);
        Save(key, saved);
        Assert.Equal(expected, Shown(Draft(key, places)));
    }

    [Fact]
    public void Who_joins_a_small_army_joins_its_parties_and_who_was_left_out_stays_out()
    {
        Recruit(2);
        Save("test", "- - - aldric");
        home.Recruit(RealContent.IdOf("ambrose"));
        Assert.Equal("ambrose - - aldric -", Shown(Draft()));
        Draft().Persist();
        Assert.Equal("ambrose - - aldric -", Shown(Draft()));
    }

    [Theory]
    [InlineData("zbtl_magma", null, "aldric kaya ambrose pip robin moss"), InlineData("zbtl_magma", 1, "- - - - -")]
    [InlineData("mwtw_dfnc", null, "aldric kaya ambrose pip robin moss"), InlineData("twrs_arn_dfnc", null, "- - - - -")]
    public void The_campaigns_party_and_a_dragon_are_proposed_where_none_has_stood_before(string key, int? preset, string expected)
    {
        Recruit(8);
        home.Recruit(RealContent.IdOf("moss"));
        Save("cmpgn|1.0", "aldric kaya ambrose pip robin");
        Assert.Equal(expected, Shown(Draft(key, preset: preset)));
    }

    [Fact]
    public void A_building_without_workers_is_proposed_those_who_dont_fight()
    {
        Recruit(8);
        Save("cmpgn|1.0", "aldric kaya - pip robin");
        training.Add(Hero("hrolf"));
        Assert.Equal(["ambrose", "lioba", "zizra"], Draft("strct.mine").Heroes.Select(hero => hero.CharClass).Order());
    }

    [Fact]
    public void Against_raiders_those_fight_who_fight_in_the_campaign()
    {
        Recruit(8);
        home.Recruit(RealContent.IdOf("moss"));
        Save("cmpgn|1.0", "aldric kaya ambrose pip robin");
        Assert.Equal("aldric kaya ambrose pip robin moss", Shown(Draft("strct.tower", stage: new TowerAttackStageData([], null, null))));
    }

    /// They are tied to one place for long. A fight ties nobody.
    [Fact]
    public void Who_defends_the_arena_fights_raiders_too_but_doesnt_stand_guard_at_the_tower()
    {
        Recruit(8);
        Save("cmpgn|1.0", "aldric kaya ambrose pip robin");
        Save("strct.tower", "lioba");
        foreach (var name in (string[])["aldric", "kaya", "pip"]) Hero(name).Status = CharacterWorldStatus.RuzOriArena;
        Hero("robin").AssignedStructureId = "mine";

        var fight = Draft("strct.tower", stage: new TowerAttackStageData([], null, null));
        Assert.Equal("aldric kaya ambrose pip robin", Shown(fight));
        fight.Persist();
        Assert.Equal(["ambrose"], Draft("strct.tower").Heroes.Select(hero => hero.CharClass));
        Assert.Equal("aldric kaya ambrose pip robin", Shown(Draft("strct.tower", stage: new TowerAttackStageData([], null, null))));
    }

    [Fact]
    public void The_strongest_others_stand_in_for_whom_a_rule_forbids()
    {
        Recruit(8);
        Save("cmpgn|1.0", "aldric kaya ambrose pip robin");
        var force = new BattleRule { Type = BattleRuleType.Faction, Faction = Hero("hrolf").Faction };
        var draft = Draft("zbtl_magma", rules: new() { IndividualRules = [force] });
        Assert.Equal(home.Player.AllCharacters.Where(hero => hero.Faction == Hero("hrolf").Faction).Select(hero => hero.CharClass).Order(), draft.Heroes.Select(hero => hero.CharClass).Order());
    }

    [Theory]
    [InlineData(PartyRuleType.AtLeast, 2, "kaya ambrose robin hrolf zizra"), InlineData(PartyRuleType.AtMost, 1, "aldric pip lioba kaya robin")]
    public void The_proposed_party_may_fight_and_who_would_spoil_it_is_known(PartyRuleType type, int count, string campaignParty)
    {
        Recruit(8);
        Save("cmpgn|1.0", campaignParty);
        var rule = new PartyBattleRule { Type = type, RequiredCount = count, Rules = [BattleRule.CreateFactionRequirement(CharacterFaction.ArmsReach)] };
        var draft = Draft("zbtl_magma", rules: new() { PartyRules = [rule] });
        Assert.Equal((5, count), (draft.Heroes.Count, draft.Heroes.Count(hero => hero.Faction == CharacterFaction.ArmsReach)));

        foreach (var leaving in draft.Heroes)
        {
            draft.Toggle(leaving);
            Assert.All(home.Player.AllCharacters.Except(draft.Heroes), hero => Assert.Equal(!rule.IsPartyValid([.. draft.Heroes, hero]), draft.IsOfNoUse(hero)));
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
        Assert.Equal("- kaya - - zizra", Shown(Draft("strct.mine")));
        Assert.Equal("- - - - zizra", Shown(Draft("strct.mine", rules: new() { IndividualRules = [new() { Type = BattleRuleType.Faction, Faction = Hero("zizra").Faction }] })));
    }

    [Fact]
    public void A_small_armys_worker_is_not_called_to_the_gate()
    {
        Recruit(3);
        Hero("kaya").AssignedStructureId = "mine";
        Assert.Equal("aldric - ambrose - -", Shown(Draft("mwtw_dfnc")));
        Assert.Equal("aldric kaya ambrose - -", Shown(Draft()));
    }

    [Theory]
    [InlineData(PartyRuleType.AtMost, true), InlineData(PartyRuleType.AtLeast, false)]
    public void Only_a_demand_narrows_the_dragons(PartyRuleType type, bool mayCome)
    {
        var dragon = home.Recruit(RealContent.IdOf("moss"));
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
        Assert.Equal(story.Select(step => step.IsDragonMode), story.Select(step => draft.Toggle(step.Tapped) && draft.IsInDragonSelectionMode));
    }

    [Fact]
    public void A_battle_without_dragons_neither_takes_the_saved_one_along_nor_forgets_it()
    {
        var (draft, dragon) = (Draft(), home.Recruit(RealContent.IdOf("moss")));
        draft.Toggle(dragon);
        draft.Persist();
        var onFoot = Draft(withDragon: false);
        Assert.Null(onFoot.Battle.FriendlyDragon);
        onFoot.Persist();
        Assert.Same(dragon, Draft().SelectedDragon);
    }

    [Fact]
    public void The_strongest_dragon_comes_along_until_the_player_wants_another_or_none()
    {
        Recruit(3);
        var (moss, ember) = (home.Recruit(RealContent.IdOf("moss")), home.Recruit(RealContent.IdOf("ember")));
        var (strong, weak) = moss.Power > ember.Power ? (moss, ember) : (ember, moss);
        var draft = Draft();
        Assert.Same(strong, draft.SelectedDragon);
        foreach (var (tapped, expected) in new (ICharacter, ICharacter?)[] { (weak, weak), (weak, null) })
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
        var (dice, saved) = (new Random(seed), new Dictionary<int, string>());
        ICharacter[] all = [.. home.Player.AllCharacters, home.Recruit(RealContent.IdOf("moss")), home.Recruit(RealContent.IdOf("ember"))];
        training.Add(all[seed]);
        var draft = Draft(places: places, preset: 0);
        for (var i = 0; i < 300; i++)
        {
            if (dice.Next(8) == 0) draft.ChoosePlace(dice.Next(5));
            else if (dice.Next(8) > 0) draft.Toggle(all[dice.Next(all.Length)]);
            else
            {
                draft.Persist();
                saved[draft.Battle.PartyKeyPreset!.Value] = Shown(draft);
                draft.ChangePreset(dice.Next(3));
                if (saved.TryGetValue(draft.Battle.PartyKeyPreset.Value, out var before)) Assert.Equal(before, Shown(draft));
            }
            Assert.InRange(draft.Heroes.Count, 0, places);
            Assert.Distinct(draft.Heroes);
            Assert.DoesNotContain(all[seed], draft.Heroes);
            Assert.Equal(draft.Heroes, draft.Battle.localPlayerStartingArmy);
            Assert.All(draft.Heroes, hero => Assert.Same(hero, draft.Places[hero.Position]));
        }

        var last = draft.Battle.PartyKeyPreset;
        home.Dispose();
        home = new(disk.Copy(), content: EarlyFeatures.Content);
        Assert.Equal(last, home.Get<IGameProgressManager>().GetLastPickedPartyPreset("test"));
        Assert.All(saved, preset => Assert.Equal(preset.Value, Shown(Draft(places: places, preset: preset.Key))));
    }

    static string Shown(PartyDraft draft) => string.Join(' ', draft.Places.Select(hero => hero?.CharClass ?? "-").Append(draft.SelectedDragon?.CharClass)).Trim();

    ICharacter Hero(string name) => home.Player.AllCharacters.First(hero => hero.CharClass == name);

    void Recruit(int count)
    {
        foreach (var name in names[..count]) home.Recruit(RealContent.IdOf(name));
    }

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
        return new(battle, home.Get<PartyServices>() with { Training = this });
    }
}
