/*
 * Checks the talent tree of a hero with the real content tables: what a seat offers, what buying,
 * exchanging and replacing a talent costs, and which mistakes the validator finds in a tree. The
 * constructor recruits one hero, looks up his tiers and creates the TalentsManager with recording
 * analytics and missions. Tests then set the hero's choices with Choose, hand out runes with Give
 * and read the outcome through Slot or the player's data. Tiers count from 0 here.
 */
using Game.Battles.Actions;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Talents;
using Game.Players;
using Game.Rewards.Items;
using Game.Talents;
using Tests.Analytics;
using Tests.Missions;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Talents;

public sealed class TalentTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);
    readonly HeardAnalytics analytics = new();
    readonly Missions missions = new();
    readonly TalentsManager manager;
    readonly ICharacter hero;
    readonly IReadOnlyList<TalentsTierData> tiers;

    /// <summary>
    /// The order matters: the tree is looked up for the recruited hero. The manager gets the two
    /// recorders as arguments, so tests can read what it reports.
    /// </summary>
    public TalentTests()
    {
        hero = home.Recruit(RealContent.IdOf("seraphine"));
        tiers = home.Get<ITalentsDataProvider>().GetTalentTreeForCharacter(hero)!.Value.Tree.TalentTiers;
        manager = home.Create<TalentsManager>(analytics, missions);
    }

    public void Dispose() => home.Dispose();

    /// Some sets respond to healing with a blessing. If a blessing always healed as well, this would never end.
    [Fact]
    public void Blessings_heal_only_a_few_times_a_turn() => Assert.All(
        RealContent.Tables.Rows<CharacterTalentBaseData>().Values.Where(talent => talent.Trigger is BattleTriggerOnAppliedBuffToAlly && talent.Steps.SelectMany(step => step.Actions).OfType<BattleAtomicActionChangeHealth>().Any()),
        talent => Assert.InRange(talent.MaxUsesPerTeamTurn, 1, 3));

    /// The selected talents by their position in each tier; x no longer exists. Then the states of the first four tiers: Available, Own, Exchangeable, Locked,
    /// Free.
    [Theory]
    [InlineData("", 1, true, "AAA LLL LLL LLL", "ALLL", 0)]
    [InlineData("", 1, false, "LLL LLL LLL LLL", "LLLL", 0)]
    [InlineData("102", 1, true, "EOE OEE EEO LLL", "OOOL", 2)]
    [InlineData("102", 2, true, "EOE OEE EEO AAA", "OOOA", 5)]
    [InlineData("001", 2, false, "OLL OLL LOL LLL", "OOOL", 1)]
    [InlineData("0x1", 2, true, "OEE FFF EOE AAA", "OFOA", 3)]
    [InlineData("0x", 2, false, "OLL FFF LLL LLL", "OFLL", 0)]
    [InlineData("0000", 1, true, "OEE OEE OEE LLL", "OOOO", 2)]
    [InlineData("00000000000000", 6, true, "OEE OEE OEE OEE", "OOOO", 11)]
    public void Rank_and_choices_decide_what_each_seat_offers(string chosen, int rank, bool isOwn, string tree, string preview, int trails)
    {
        // With "102", the hero owns seat 1, then 0, then 2, which reads EOE OEE EEO. At rank 1 the
        // fourth tier stays locked. At rank 2 it opens as AAA, and the trails rise from 2 to 5.
        Choose(chosen, rank);
        var talents = manager.GetTalents(hero, isOwn ? TalentTreeViewMode.Edit : TalentTreeViewMode.ViewOnly)!;

        Assert.Equal(tree, string.Join(' ', Enumerable.Range(0, 4).Select(tier => Letters(talents.Row(tier)))));
        // The preview has one letter per tier and can differ from the row. With "0000" at rank 1,
        // the fourth row is locked, but its preview still shows the chosen talent as owned.
        Assert.Equal(preview, Letters(Enumerable.Range(0, 4).Select(talents.Preview)));
        Assert.Equal(trails, talents.Path().Count());

        // The state's number picks the letter, so the letters must stay in the order of the enum.
        static string Letters(IEnumerable<TalentSlotData> slots) => string.Concat(slots.Select(slot => "AOELF"[(int)slot.State]));
    }

    [Fact]
    public void Runes_buy_the_next_tier_once_and_not_with_one_too_few()
    {
        // Five tiers are taken, so tier 5 is next. Its price is 12 runes, and 11 are one too few.
        Choose("00000", rank: 2);
        // The power has to be noted before the purchase, as it is compared afterwards.
        var (slot, power) = (Slot(tier: 5, index: 1), hero.Power);
        Assert.Equal(new(60, TalentItemType.Advanced, 12), slot.Costs);
        Give(slot.ItemId, 11);
        Assert.False(manager.HandleTalentPurchase(hero, slot.Talent!, 5));

        Give(slot.ItemId, 101);
        // Tier 6 is refused while tier 5 is still empty. After the purchase, the same talent is
        // refused a second time.
        Assert.False(manager.HandleTalentPurchase(hero, tiers[6].TalentOptions[0], 6));
        Assert.True(manager.HandleTalentPurchase(hero, slot.Talent!, 5));
        Assert.False(manager.HandleTalentPurchase(hero, slot.Talent!, 5));

        // 11 + 101 = 112 runes less 12 leave 100, which shows that only one of the attempts was
        // paid.
        Assert.Equal(100, home.Player.itemAmount(PurchaseableItemTypes.TalentItem, slot.ItemId));
        Assert.Contains(hero.ContextData.CharacterTalents, talent => talent.Id == slot.Talent!.Id);
        Assert.True(hero.Power > power);
        // Missions hear the tier counted from 0, analytics counted from 1, so the same tier is 5
        // here and 6 there.
        Assert.Equal([5], missions.Tiers);
        Assert.Matches("UnlockTalent.*Tier.6", Assert.Single(analytics.Events));
    }

    [Fact]
    public void An_exchange_takes_the_diamonds_once_and_leaves_the_other_tiers()
    {
        // Adds the difference, whatever the player starts with, so that he has exactly 30
        // diamonds.
        home.Player.AddDiamonds(30 - (int)home.Player.diamonds);
        Give(Slot(0, 0).ItemId, 100);
        for (var tier = 0; tier < 3; tier++) manager.HandleTalentPurchase(hero, tiers[tier].TalentOptions[0], tier);
        string[] wanted = [tiers[0].TalentOptions[0].Id, tiers[1].TalentOptions[2].Id, tiers[2].TalentOptions[0].Id];

        // An exchange costs 20. The second attempt fails because that talent is already chosen,
        // the third because only 10 diamonds are left.
        Assert.True(manager.HandleSwitchTalent(hero, tiers[1].TalentOptions[2], 1));
        Assert.False(manager.HandleSwitchTalent(hero, tiers[1].TalentOptions[2], 1));
        Assert.False(manager.HandleSwitchTalent(hero, tiers[1].TalentOptions[1], 1));

        Assert.Equal(10, home.Player.diamonds);
        Assert.Equal(wanted, hero.Data.SelectedTalentPerTier);
        // The list of active talents is sorted before comparing, as only its content matters. The
        // replaced talent must be gone from it.
        Assert.Equal(wanted.Order(), hero.ContextData.AllCharacterTalents.Select(talent => talent.Id).Order());
    }

    [Fact]
    public void A_talent_that_is_gone_is_replaced_for_nothing_and_counts_for_no_mission()
    {
        // Only the middle tier holds a talent that no longer exists. The free choice is therefore
        // refused in tier 0, where a valid one is selected, and granted in tier 1.
        Choose("0x0", rank: 1);
        Assert.False(manager.HandleFreeTalentUnlock(hero, tiers[0].TalentOptions[1], 0));
        Assert.True(manager.HandleFreeTalentUnlock(hero, tiers[1].TalentOptions[1], 1));
        Assert.Equal(TalentTreeSlotState.Unlocked, Slot(1, 1).State);
        Assert.Empty(missions.Tiers);
    }

    [Theory]
    [InlineData(2, 0, 0)]
    [InlineData(4, 0, 1)]
    [InlineData(300, 5, 100)]
    [InlineData(300, 6, 0)]
    public void The_mixer_is_worth_a_look_while_runes_are_missing(int basic, int advanced, int mixable)
    {
        Give(Slot(0, 0).ItemId, basic);
        Give(Slot(4, 0).ItemId, advanced);
        // Three basic runes make one advanced rune, rounded down: 2 give 0, 4 give 1, 300 give
        // 100. The result isn't limited to the one rune that is missing with 5 held. With 6 the
        // price is covered, and it is 0.
        Assert.Equal(mixable, manager.CountMixable(Slot(4, 0).Category, Slot(4, 0).Costs));
    }

    [Fact]
    public void The_check_finds_short_trees_lonely_talents_and_twins()
    {
        TalentTreesDataObject trees = new();
        foreach (var category in Enum.GetValues<CharacterRoleCategory>()) trees.TreesPerRoleCategory.Add(category, new() { TalentTiers = tiers });
        // Tank gets a tree of two tiers whose second has a single talent, taken from the first.
        // That makes three mistakes at once, while the other categories keep the complete tree and
        // add none.
        trees.TreesPerRoleCategory.Add(CharacterRoleCategory.Tank, new() { TalentTiers = [tiers[0], new() { TalentOptions = [tiers[0].TalentOptions[0]] }] });

        // The part before the colon is cut off, and the order of the mistakes is checked too.
        Assert.Equal(["Tank needs 7 tiers", $"Tank offers {tiers[0].TalentOptions[0].Id} twice", "Tank needs 2 to 4 talents in tier 2"],
            new TalentTreesValidator(trees).Mistakes().Select(mistake => mistake.Split(": ")[1]));
    }

    /// <summary>
    /// Asks the manager anew each time, so the slot shows the state after the latest change.
    /// </summary>
    TalentSlotData Slot(int tier, int index) => manager.GetTalents(hero, TalentTreeViewMode.Edit)!.Row(tier)[index];

    void Give(int itemId, int amount) => home.Player.AddItemToInventory(PurchaseableItemTypes.TalentItem, itemId, amount);

    /// <summary>
    /// Writes straight into the hero's data, so it costs no runes and reaches neither missions nor
    /// analytics. Rank and choices needn't fit together.
    /// </summary>
    void Choose(string places, int rank)
    {
        hero.Data.rank = rank;
        // A digit is the position of the talent within its tier. An x, or a place beyond the last
        // tier, becomes an id that no tree contains, so fourteen zeros leave more choices in the
        // save than there are tiers.
        hero.Data.selectedTalentPerTier = [.. places.Select((place, tier) => place == 'x' || tier >= tiers.Count ? "gone" : tiers[tier].TalentOptions[place - '0'].Id)];
    }

    /// <summary>
    /// Records the tiers that the manager reports, so a test can also show that nothing was
    /// reported.
    /// </summary>
    sealed class Missions : NoQuests
    {
        public List<int> Tiers { get; } = [];

        public override void PlayerUnlockedTalent(int tier) => Tiers.Add(tier);
    }
}
