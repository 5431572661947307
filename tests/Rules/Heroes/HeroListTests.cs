/*
 * Checks the lists of heroes and dragons, how they are filtered and sorted, and the cells that lay
 * out tomes and souls. The broadest test compares the real filters and sorter with a plain search
 * over random heroes, in which Is restates each filter and Key each sort order. Sorted runs the
 * real sorter for this test and for the dragons. Each case has its own household, and the dragon
 * test builds a second one whose content is five dragons.
 */
using Game.Altars;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Heroes.Lists;
using Game.Players;
using Game.Rewards.Items;
using Game.Stages;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Heroes.Lists.HeroFilterType;

namespace Tests.Heroes;

public sealed class HeroListTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    static IEnumerable<CharacterBaseData> Kinds => RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas;
    IHeroFilterOptionsDataProvider Options => home.Get<IHeroFilterOptionsDataProvider>();

    public void Dispose() => home.Dispose();

    [Fact]
    public void Any_filters_and_any_order_give_what_a_plain_search_gives()
    {
        // The fixed seed repeats the same heroes and choices on each run, so a failure can be
        // reproduced.
        var (random, kinds) = (new Random(7), Kinds.Where(kind => kind.type == CharacterTypes.CharacterTypeHero).ToArray());
        foreach (var _ in Enumerable.Range(0, 120))
        {
            // Ranks and levels run only from 1 to 3, as the upper bound of Next is exclusive, and
            // ascension is 0 or 1. So few values make many ties, which bring the later sort
            // criteria into play. About one hero in five stands in the arena.
            var hero = home.Recruit(kinds[random.Next(kinds.Length)].id);
            (hero.Data.rank, hero.Data.level, hero.Data.ascensionLevel) = (random.Next(1, 4), random.Next(1, 4), random.Next(2));
            (hero.Data.TagType, hero.Status) = ((HeroTagType)random.Next(4), random.Next(5) == 0 ? CharacterWorldStatus.RuzOriArena : CharacterWorldStatus.Reserves);
        }
        var (all, narrowed) = (home.Player.AllCharacters, new HashSet<HeroFilterType>());
        for (var round = 0; round < 400; round++)
        {
            // Selections are new in each round, so no filter or order of an earlier round can slip
            // into the next.
            var (sieve, sorting) = (home.Create<HeroFilterSelection>(), new HeroSortSelection(isDragons: false, home.Get<ILocalPlayerProvider>(), home.Get<IPlayerShardsManager>()));
            (sorting.Order, sorting.IsAscending) = (sorting.Orders[random.Next(sorting.Orders.Count)], random.Next(2) == 0);
            // Chooses none, one or two filters, with one random option for each. The first option
            // is skipped, as the chosen one must carry the data that Is later recognizes by its
            // type.
            var chosen = HeroFilter.ForHeroes.OrderBy(_ => random.Next()).Take(random.Next(3))
                .ToDictionary(filter => filter.Type, filter => Options.OptionsOf(filter.Type).Skip(1).MinBy(_ => random.Next())!.Data!);
            foreach (var (type, data) in chosen) sieve.Select(type, data);

            // The serial number comes last and differs between heroes, so no ties remain. Only
            // therefore must a descending list be the exact reverse of the ascending one.
            var plain = all.Where(hero => chosen.All(choice => Is(hero, choice.Value))).OrderBy(hero => Key(hero, sorting.Order))
                .ThenBy(hero => (hero.Rank, hero.Level, hero.AscensionLevel, (int)hero.Rarity, hero.BaseId, hero.SerialId)).ToList();
            Assert.Equal(sorting.IsAscending ? plain : plain.AsEnumerable().Reverse(), Sorted(all, sorting, sieve));
            // A filter counts only if it was chosen alone and left some heroes, but fewer than the
            // 120 recruited. The last assertion asks this of each filter at least once. Without
            // it, a filter whose options matched everybody or nobody would pass unnoticed.
            if (chosen.Count == 1 && plain.Count is > 0 and < 120) narrowed.Add(chosen.Keys.Single());
        }
        Assert.Equal(HeroFilter.ForHeroes.Count, narrowed.Count);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Dragons_that_can_hatch_lead_then_the_owned_and_among_equal_shadows_more_shards(bool isAscending)
    {
        CharacterBaseData[] kinds = [.. Enumerable.Range(1, 5).Select(id => new CharacterBaseData
        {
            id = id, type = CharacterTypes.CharacterTypeDragon, displayName = $"Dragon {id}", CharClass = $"dragon-{id}", charValue = ObjectRarity.Epic,
        })];
        using var nest = new Household(new FakeDisk(), content: RealContent.Tables with { CharactersBaseData = new(kinds) });
        var shards = nest.Get<IPlayerShardsManager>();
        var dragons = kinds.Select(kind => nest.Get<ICharacterFactory>().CreateWithBaseInitials(kind.id, nest.Player)).ToArray();
        nest.Player.AddCharacterToPlayer(dragons[3]);
        // Dragon 2 gets its full price in shards and can hatch, and dragon 4 is owned. The others
        // have 3, 2 and 1 shards as dragons 3, 1 and 5, which gives 2, 4, 3, 1, 5. The direction
        // of sorting must not change this, as rarity is equal and the priority doesn't turn
        // around.
        foreach (var (id, count) in new[] { (1, 2), (2, shards.GetShardsCost(kinds[1])), (3, 3), (5, 1) }) shards.AddShards(id, count);
        var sorting = new HeroSortSelection(isDragons: true, nest.Get<ILocalPlayerProvider>(), shards) { IsAscending = isAscending };
        Assert.Equal([2, 4, 3, 1, 5], Sorted(dragons, sorting).Select(dragon => dragon.BaseId));
    }

    [Fact]
    public void What_a_battle_fixes_outlasts_clearing_and_what_a_list_lacks_is_no_filter()
    {
        var sieve = home.Create<HeroFilterSelection>();
        // The rank is the player's own choice, while the rarity comes from a battle rule.
        // ApplyRule returns false for a rule that has no filter here.
        sieve.Select(HeroesRankFilter, 2);
        Assert.True(sieve.ApplyRule(new() { Type = BattleRuleType.Rarity, Rarity = ObjectRarity.Common }));
        Assert.False(sieve.ApplyRule(new() { Type = BattleRuleType.CharacterType }));
        // The first call returns true because it removes the rank, the second false because only
        // the fixed rarity is left. Reading the dragons' filter from a list of heroes gives null
        // instead of failing.
        Assert.Equal((true, false), (sieve.ClearFilters(), sieve.ClearFilters()));
        Assert.Equal([null, ObjectRarity.Common, null], new[] { sieve[HeroesRankFilter], sieve[HeroesRarityFilter], sieve[DragonsRarityFilter] });
        // Only this call removes what a rule has fixed, and it makes the filter usable again.
        sieve.ClearDisabledFilters();
        Assert.Equal((null, true), (sieve[HeroesRarityFilter], sieve.IsFilterInteractive(HeroesRarityFilter)));
    }

    [Fact]
    public void Tomes_are_laid_out_as_far_as_there_are_any_and_the_hero_can_learn_and_leave_the_bags_at_the_end()
    {
        var hero = home.Recruit(RealContent.IdOf("aldric"));
        var bag = home.Player.AddItemToInventory(PurchaseableItemTypes.XpTome, ConsumableItemSystem.XpTomeItemIdForCharacterClass(hero.ClassId), 3);
        var (levels, heard) = (0, new List<int>());
        // The lambda reads the local variable at each call, so raising levels later changes what
        // the same cell is told about levels already gained.
        var tomes = new AllHeroesXpCellViewModel(hero, home.Player, hero.ClassId.ToTomeType(), () => levels, new() { xpPerTomeNormal = 10, xpPerTomeSameClass = 15 });
        tomes.OnXpGainedChanged += (_, experience) => heard.Add(experience);
        // Nothing is laid out yet, so this must stay without effect and without an event. The same
        // goes for the fourth UseItem, as there are only three tomes.
        tomes.UnUseItem();
        for (var i = 0; i < 4; i++) tomes.UseItem();
        Assert.Equal(("3/3", false), (tomes.AmountText, tomes.IsPlusButtonInteractable));
        tomes.UnUseItem();
        Assert.True(tomes.IsPlusButtonInteractable);
        // The levels gained now reach the maximum. This blocks the plus button although one tome
        // is still free, and the bag still holds all three.
        levels = hero.MaxLevel - hero.Level;
        Assert.Equal((false, 3), (tomes.IsPlusButtonInteractable, bag.itemAmount));
        // Takes the two laid out tomes from the bag, which leaves the "0/1" seen after Reset. The
        // events were 15, 30 and 45, at 15 for a tome of his class, then 30 after one was put
        // back. Neither of the last two calls adds another.
        tomes.ReduceItemsFromInventory();
        tomes.Reset();
        Assert.Equal([15, 30, 45, 30], heard);
        Assert.Equal("0/1", tomes.AmountText);
    }

    /// <summary>
    /// The hero below has rank 2, so his soul shows 2 stars though its type is Rank1. A mega soul
    /// shows none.
    /// </summary>
    [Theory]
    [InlineData(HeroSoulType.Rank1, 935, 2), InlineData(HeroSoulType.Mega, 989, 0)]
    public void A_soul_has_the_rank_of_its_hero(HeroSoulType type, int itemId, int stars)
    {
        var hero = home.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("pip"), rank: 2, level: 11, ascension: 0);
        var souls = new AllHeroesSoulCellViewModel(hero, home.Player, type, () => true);
        Assert.Equal((itemId, stars, false), (souls.RewardForTooltip.itemId, souls.Stars, souls.IsPlusButtonInteractable));
    }

    /// <summary>
    /// Restates each filter by the type of the option's data, independently of HeroFilterSelection.
    /// The assignment arm knows only reserves and arena, the two places that the random heroes are
    /// given. The last arm takes the data as a bool and counts a hero in the arena as locked. A
    /// filter with a new type of data needs an arm of its own, or it would end there and match
    /// nobody.
    /// </summary>
    static bool Is(ICharacter hero, object data) => data switch
    {
        CharacterClasses classId => hero.BaseData.classId == classId,
        CharacterFactionOrGroup factionOrGroup => factionOrGroup.IsFaction ? hero.Faction == factionOrGroup.Faction : factionOrGroup.Group.GetFactions().Contains(hero.Faction),
        CharacterRoleOrCategory role => new BattleRule { Type = role.IsRole ? BattleRuleType.Role : BattleRuleType.RoleCategory, Role = role.Role, RoleCategory = role.Category }
            .IsCharacterValid(hero),
        ObjectRarity rarity => hero.Rarity == rarity,
        int rank => hero.Data.rank == rank,
        HeroTagType tag => hero.Data.TagType == tag,
        CharacterStatusBaseData status => hero.ContextData.AllCharacterAbilities.Concat<CharacterAbilityBase>(hero.ContextData.CharacterTraits).Any(skill => skill.CanApplyStatus(status)),
        AbilityTargetingType attack => hero.CharacterAbilities.Concat<CharacterAbilityBase>(hero.ContextData.CharacterTraits).Any(skill => skill.GetAbilityType(true) == attack),
        CharacterAssignmentType task => task == (hero.Status == CharacterWorldStatus.Reserves ? CharacterAssignmentType.NotAssigned : CharacterAssignmentType.RuzOriDefenseTeam),
        _ => data.Equals(hero.Data.isSacrificeLocked || hero.Status == CharacterWorldStatus.RuzOriArena),
    };

    /// <summary>
    /// An order without an arm of its own is compared by recent time. A new sort option therefore
    /// needs an arm here, unless that is its meaning.
    /// </summary>
    static IComparable Key(ICharacter hero, HeroSortOption order) => order.Key switch
    {
        "General.Rarity" => hero.Rarity.RarityIndex(),
        "General.Power" => hero.Power,
        "General.Level" => hero.Level,
        "General.Rank" => hero.Rank,
        "General.Class" => hero.ClassId,
        "AllHeroes.SortType.Name" => hero.DisplayName,
        _ => hero.RecentTime,
    };

    /// <summary>
    /// Without a sieve the comparison null != false is true, so everybody is shown. Power is
    /// precalculated only when the sorting uses it.
    /// </summary>
    static List<ICharacter> Sorted(IReadOnlyList<ICharacter> all, HeroSortSelection sorting, HeroFilterSelection? sieve = null)
    {
        List<ICharacter> result = [];
        new AllHeroesVisualsSorter().SortHeroes(all, [], _ => true, hero => sieve?.ShouldShowCharacter(hero) != false, sorting.SelectedSortOption, sorting.IsAscending,
            sorting.IsSortingByPower ? AllHeroesVisualsSorter.PrecalculateSortCriteria.Power : default, result, sorting.PrioritySortOption);
        return result;
    }
}
