/*
 * Covers the hero card: what each mode and button shows, how the card moves along a list of
 * heroes, which advice it gives and what hero points cost in gold. Hero, Artifact and GiveGoods
 * put the player into the state that a case needs. Then a test creates a card through Cards, or
 * asks Advice, which queries the suggestions anew on each call. xUnit makes a new instance of the
 * class for each case, so the household and what was changed in it are not carried over.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Training;
using Game.Rewards.Items;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Heroes;

public sealed class HeroCardTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    HeroCardViewModel.Factory Cards => home.Get<HeroCardViewModel.Factory>();

    public void Dispose() => home.Dispose();

    /// <summary>
    /// In ViewOnly a bare hero gets neither artifacts nor talents, and one pair of boots brings
    /// both. Editable and PreBattlePreviewArena open on the artifacts even when he wears nothing.
    /// </summary>
    [Theory]
    [InlineData(CardViewMode.ViewOnly, false, "")]
    [InlineData(CardViewMode.ViewOnly, true, "artifacts talents")]
    [InlineData(CardViewMode.Editable, false, "artifacts talents upgrades advice")]
    [InlineData(CardViewMode.Tavern, false, "")]
    [InlineData(CardViewMode.Shards, false, "")]
    [InlineData(CardViewMode.PreBattlePreview, true, "artifacts")]
    [InlineData(CardViewMode.PreBattlePreviewArena, false, "artifacts talents")]
    [InlineData(CardViewMode.Minion, false, "")]
    public void The_mode_decides_what_is_shown(CardViewMode mode, bool isDressed, string shown)
    {
        var hero = Hero(rank: 1, level: 1, ascension: 0);
        if (isDressed) Artifact(ArtifactType.Boots, level: 0, hero);
        // In the expected text "artifacts" means that the card opens on that tab, and "upgrades"
        // that at least one of the three buttons exists.
        var card = Cards.Create(hero, null, mode);
        (bool, string Name)[] parts =
        [
            (card.CurrentTab == TabTypes.Artifacts, "artifacts"), (card.ShouldShowTalents, "talents"),
            ((card.UpgradeButtonConfig ?? card.AscendButtonConfig ?? card.AbilitiesUpgradeButtonConfig) is not null, "upgrades"), (card.ShouldShowArtifactRecommendations, "advice"),
        ];
        Assert.Equal(shown, string.Join(' ', parts.Where(part => part.Item1).Select(part => part.Name)));
    }

    /// "!" stands for a badge, brackets for a grey button.
    [Theory]
    [InlineData(3, 40, 1, false, "LevelUp Ascend Abilities")]
    [InlineData(3, 40, 1, true, "LevelUp Ascend! Abilities!")]
    [InlineData(3, 60, 3, false, "RankUp (Ascend) Abilities")]
    [InlineData(3, 60, 3, true, "RankUp! (Ascend) Abilities!")]
    [InlineData(6, 210, 6, true, "Abilities!")]
    public void The_buttons_tell_where_he_can_grow(int rank, int level, int ascension, bool isRich, string buttons)
    {
        // At rank 3 the level decides the first button: 40 gives LevelUp, 60 gives RankUp.
        // Ascension 3 equals the rank and greys Ascend, even for a rich player. At rank 6, level
        // 210 and ascension 6 only the abilities are left.
        if (isRich) GiveGoods(souls: 9);
        var card = Cards.Create(Hero(rank, level, ascension), null, CardViewMode.Editable);
        Assert.Equal(buttons, string.Join(' ',
            from button in new[] { card.UpgradeButtonConfig, card.AscendButtonConfig, card.AbilitiesUpgradeButtonConfig }
            where button is not null
            select button.IsInteractable ? $"{button.AltarTypeToNavigate}{(button.IsNotificationVisible ? "!" : "")}" : $"({button.AltarTypeToNavigate})"));
    }

    [Fact]
    public void It_turns_to_the_ends_of_its_list_and_past_those_who_have_gone()
    {
        ICharacter[] heroes = [Hero(1, 1, 0), Hero(1, 1, 0), Hero(1, 1, 0)];
        // The card starts with a hero who isn't in the list. This must count as standing at its
        // front: nobody before him, somebody after. One step forward and one back then end at
        // heroes[0].
        var card = Cards.Create(Hero(1, 1, 0), heroes, CardViewMode.Editable);
        Assert.Equal((false, true), (card.HasPreviousCharacter, card.HasNextCharacter));
        card.OnNextCharacterClicked();
        card.OnPreviousCharacterClicked();
        Assert.Same(heroes[0], card.Character);

        // The party is updated between the removal and the next steps. The first step then goes
        // from heroes[0] past the missing one to heroes[2], and the second finds the end and
        // changes nothing.
        home.Player.RemoveCharacterFromPlayer(heroes[1], force: true);
        card.UpdateCharacterParty();
        card.OnNextCharacterClicked();
        card.OnNextCharacterClicked();
        Assert.Equal((heroes[2], true, false), (card.Character, card.HasPreviousCharacter, card.HasNextCharacter));
    }

    [Fact]
    public void A_tab_that_the_next_one_lacks_gives_way()
    {
        ICharacter[] heroes = [Hero(1, 1, 0), Hero(1, 1, 0)];
        // Only the first hero wears something, and ViewOnly has no artifact tab for a bare one.
        // The step to the second hero therefore has to leave the selected tab.
        Artifact(ArtifactType.Boots, level: 0, heroes[0]);
        var card = Cards.Create(heroes[0], heroes, CardViewMode.ViewOnly);
        card.OnTabSelected(TabTypes.Artifacts);
        card.OnNextCharacterClicked();
        Assert.Equal(TabTypes.Abilities, card.CurrentTab);
    }

    [Theory]
    [InlineData(ICharacterCardUIController.CardStates.Upgrade, CardViewMode.Editable)]
    [InlineData(ICharacterCardUIController.CardStates.ShardSummon, CardViewMode.Shards)]
    [InlineData(ICharacterCardUIController.CardStates.ViewAndManage, CardViewMode.ViewOnly)]
    public void A_request_that_names_nobody_shows_the_first(ICharacterCardUIController.CardStates state, CardViewMode mode)
    {
        ICharacter[] heroes = [Hero(1, 1, 0), Hero(1, 1, 0)];
        List<ICharacter> summoned = [];
        HeroCardViewModel card = null!;
        // The card arrives only through this signal, so the subscription must come before Show,
        // and the signal must be raised before Show returns. Otherwise card would still be null
        // when it is clicked.
        home.Get<IProjectContextSignalBus>().Subscribe<HeroCardSignal>(signal => card = signal.Payload);
        home.Get<ICharacterCardUIController>().Show(new(heroes, state, onPerformActionHandler: summoned.Add));
        // The click hands the current character to the handler, which tells whom the card shows
        // although the request named nobody.
        card.OnShardSummonClicked();
        Assert.Equal((mode, heroes[0]), (card.ViewMode, Assert.Single(summoned)));
    }

    [Fact]
    public void An_empty_place_comes_before_a_weak_artifact_and_accessories_never_count()
    {
        // Nothing is advised at first: ring and amulet are accessories, the place for boots is
        // taken, and the shield belongs to another hero. The worn boots of level 12 need no
        // upgrade either. The free helmet and the worn weapon of level 5 then bring one piece of
        // advice each, the empty place first.
        var hero = Hero(1, 1, 0);
        Artifact(ArtifactType.Ring, level: 3, hero);
        Artifact(ArtifactType.Boots, level: 12, hero);
        Artifact(ArtifactType.Amulet, level: 0);
        Artifact(ArtifactType.Boots, level: 0);
        Artifact(ArtifactType.Shield, level: 0, Hero(1, 1, 0));
        Assert.Empty(Advice(hero));

        Artifact(ArtifactType.Weapon, level: 5, hero);
        Artifact(ArtifactType.Helmet, level: 0);
        Assert.Equal([(HeroUpgradeSuggestionType.EquipArtifacts, ArtifactType.Helmet), (HeroUpgradeSuggestionType.UpgradeArtifacts, ArtifactType.Weapon)],
            Advice(hero).Select(advice => (advice.Type, advice.RelevantArtifacts.Single())));
    }

    [Fact]
    public void A_beginner_is_advised_to_improve_only_what_his_own_level_allows()
    {
        // For a hero of level 1 the limit lies between 7 and 8: the weapon of level 8 is passed
        // over, the boots of level 7 are advised.
        var hero = Hero(1, 1, 0);
        Artifact(ArtifactType.Weapon, level: 8, hero);
        Assert.Empty(Advice(hero));
        Artifact(ArtifactType.Boots, level: 7, hero);
        Assert.Equal(ArtifactType.Boots, Assert.Single(Assert.Single(Advice(hero)).RelevantArtifacts));
    }

    [Theory]
    [InlineData(3, 40, 0, null)]
    [InlineData(3, 40, 1, "Ascension 2 brings <link=trait_")]
    [InlineData(3, 40, 2, "Ascension 3 brings <link=ability_")]
    [InlineData(2, 20, 2, null)]
    public void An_ascension_is_advised_when_rank_and_potions_allow_it_and_it_brings_something(int rank, int level, int ascension, string? text)
    {
        // Takes a kind that has both an ascended trait and an ascended ability, so that the steps
        // to ascension 2 and 3 each bring something. The step to 1 brings nothing, and at rank 2
        // ascension 2 can't go further.
        var kind = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(kind => kind.type == CharacterTypes.CharacterTypeHero
            && kind.characterTraits!.Any(trait => trait.IsAscendedAbility) && kind.characterAbilities!.Any(ability => ability.IsAscendedAbility));
        var hero = Hero(rank, level, ascension, kind.id);
        Assert.Empty(Advice(hero));
        // Zero souls leave the potions as the cause of any new advice.
        GiveGoods(souls: 0);
        // Compares only as many characters as expected, since the rest of the link depends on the
        // kind. Where null is expected, unwanted advice would give an empty string, which is not
        // null, and fail.
        Assert.Equal(text, Advice(hero).SingleOrDefault()?.Description[..(text?.Length ?? 0)]);
    }

    [Fact]
    public void A_rank_is_advised_while_gold_souls_and_unlocked_heroes_suffice()
    {
        var (hero, spare) = (Hero(3, 60, 3), Hero(3, 31, 0));
        // Both further heroes of rank 3 are needed for the rank. Locking one of them at the end is
        // enough to take the advice away.
        Hero(3, 31, 0);
        GiveGoods(souls: 1);
        // Brings the gold to one below the price, whatever the player started with, so that the
        // single coin added later decides.
        home.Player.AddGold(hero.GoldCostToRankup() - 1 - (int)home.Player.gold);
        Assert.Empty(Advice(hero));
        home.Player.AddGold(1);
        Assert.Equal(HeroUpgradeSuggestionType.RankUp, Assert.Single(Advice(hero)).Type);
        spare.LockSacrifice();
        Assert.Empty(Advice(hero));
    }

    /// <summary>
    /// With prices 10, 20 and 30, two points from zero cost 10 + 20. Three points after the second
    /// cost 30 each, as the last price repeats. In the last row 10 + 20 + 30 + 30 = 90 times 1.11
    /// is 99.9 and gives 100. Rounding each price to the nearest first would give 99, so the sum is
    /// rounded, not its parts.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 1, 30)]
    [InlineData(2, 3, 1, 90)]
    [InlineData(5, 2, 1, 60)]
    [InlineData(0, 4, 1.11f, 100)]
    public void Points_beyond_the_table_cost_its_last_price(int existing, int points, float multiplier, int gold)
        => Assert.Equal(gold, new CharacterTrainingGoldCostCalculator(new() { heroPointsGoldCosts = [10, 20, 30] }).GetGoldCostForHeroPointsTraining(existing, points, multiplier));

    IEnumerable<HeroUpgradeGenericSuggestionModel> Advice(ICharacter hero) => home.Get<HeroCardSuggestionsProvider>().GetSuggestionsForCharacter(hero);

    ICharacter Hero(int rank, int level, int ascension, int? id = null)
    {
        var hero = home.Get<ICharacterFactory>().CreateCharacter(id ?? RealContent.IdOf("seraphine"), level, home.Player, rank, ascension, shouldCacheStats: false);
        home.Player.AddCharacterToPlayer(hero, muteEvent: true, forceToReserves: true);
        // Cleared after the hero has been added, so that he can be sacrificed unless a test locks
        // him.
        hero.Data.isSacrificeLocked = false;
        return hero;
    }

    /// <summary>
    /// Writes both sides of the link: the artifact names its wearer, and the wearer lists the
    /// artifact. A serial of 0 means that nobody wears it. Ids count up from the size of the
    /// collection, which stays unique only as long as no test removes artifacts.
    /// </summary>
    void Artifact(ArtifactType type, int level, ICharacter? wearer = null)
    {
        var id = home.Player.data.artifacts.Count + 1;
        home.Player.data.artifacts[id] = new() { serialId = id, artifactType = type, level = level, characterSerialId = wearer?.SerialId ?? 0 };
        wearer?.Data.equippedArtifacts!.Add(id);
    }

    /// <summary>
    /// Gives plenty of each potion and one legendary scroll, but souls for rank 3 only, whatever
    /// the rank of the hero. It gives no gold, which a test has to add itself.
    /// </summary>
    void GiveGoods(int souls)
    {
        foreach (var potion in ConsumableItemSystem.ALL_POTIONS) home.Player.AddItemToInventory(PurchaseableItemTypes.Potion, potion, 999);
        home.Player.AddItemToInventory(PurchaseableItemTypes.HeroSoul, ConsumableItemSystem.HeroSoulItemIdForRank(3), souls);
        home.Player.AddItemToInventory(PurchaseableItemTypes.SkillScroll, ConsumableItemSystem.ITEM_ID_SKILL_SCROLL_LEGENDARY, 1);
    }
}
