/*
 * Plays selling, buying back, upgrading and wearing artifacts through ArtifactOperations, and
 * checks returned errors, gold and the stored PlayerData after it. Give and Hero supply the pieces
 * and characters, and each test instance has its own Household over a FakeDisk. The random test
 * keeps its own account of the gold and calls AssertInOrder after each step, which compares the
 * inventory, the sold list and the heroes' gear with each other. Restart swaps the household in
 * the middle of that test, so services and player data are fetched through home at each use.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Artifacts.ArtifactType;

namespace Tests.Artifacts;

public sealed class ArtifactOperationsTests : IDisposable
{
    /// <summary>
    /// Outlives the household: Restart builds the next one on the same disk and so loads what the
    /// last one saved.
    /// </summary>
    readonly FakeDisk disk = new();
    Household home;

    public ArtifactOperationsTests() => home = new(disk, content: RealContent.Tables);

    /// <summary>
    /// Looked up on each access instead of kept in a field, since a kept service would still belong
    /// to the disposed household after Restart.
    /// </summary>
    IPlayerArtifactsManager Artifacts => home.Get<IPlayerArtifactsManager>();
    ArtifactOperations Deeds => home.Get<ArtifactOperations>();
    PlayerData Data => home.Player.data;

    public void Dispose() => home.Dispose();

    /// The price depends only on rank, type and additional sub-stats, not on upgrades.
    [Theory]
    [InlineData(1, 0, 0, 50, 55)]
    [InlineData(1, 1, 4, 60, 66)]
    [InlineData(2, 4, 0, 180, 198)]
    [InlineData(3, 2, 12, 270, 297)]
    [InlineData(6, 3, 16, 2040, 2244)]
    public void What_is_sold_costs_a_tenth_more_to_buy_back(int rank, int hammers, int level, int price, int priceBack)
    {
        // Gold is read before the upgrades. These go through the manager and not through Deeds,
        // and the sums below hold only because they take no gold.
        var (artifact, gold) = (Give(Weapon, rank, hammers), home.Player.gold);
        while (artifact.level < level) Artifacts.UpgradeArtifact(artifact);

        // The second sale of the same piece earns 0, because it has already left the inventory.
        Assert.Equal((price, 0), (Deeds.Sell([artifact]), Deeds.Sell([artifact])));
        // The buy-back price is the sale price plus a tenth: 50 gives 55, and 2040 gives 2244.
        Assert.Equal((gold + price, priceBack), (home.Player.gold, Artifacts.GetBuyBackCost(artifact)));
        Assert.Equal((ArtifactOperationError.None, ArtifactOperationError.NotThere), (Deeds.BuyBack([artifact]), Deeds.BuyBack([artifact])));
        Assert.Equal(gold + price - priceBack, home.Player.gold);
        // Buying back returns the very same object under its old serial id, not a new piece with
        // equal stats.
        Assert.Same(artifact, Artifacts.GetArtifact(artifact.serialId));
    }

    /// <summary>
    /// A tenth is added and an exact half goes up: 5 gives 5.5 and costs 6, 15 gives 16.5 and costs
    /// 17. Rounding halves to even would make that 16, and rounding everything up would turn 23.1
    /// into 24 instead of 23.
    /// </summary>
    [Theory, InlineData(5, 6), InlineData(10, 11), InlineData(15, 17), InlineData(21, 23)]
    public void Halves_of_a_coin_are_the_traders(int sellValue, int cost)
    {
        Artifacts.RecordSoldArtifactFromConversion(new() { artifactType = Boots }, sellValue);
        Assert.Equal(cost, Artifacts.GetBuyBackCost(Data.soldArtifacts![0].artifact!));
    }

    [Fact]
    public void The_trader_keeps_things_for_a_week_and_ten_thousand_at_most()
    {
        Deeds.Sell([Give(Boots), Give(Ring)]);
        // After 6.9 days the first two are still on offer. The helmet is sold at that moment, so
        // the next .1 day completes the week for boots and ring while the helmet is only .1 day
        // old.
        home.Clock.Now += TimeSpan.FromDays(6.9);
        Assert.Equal(2, Artifacts.GetBuyBackableArtifacts().Count);
        Deeds.Sell([Give(Helmet)]);
        home.Clock.Now += TimeSpan.FromDays(.1);
        Assert.Equal(Helmet, Assert.Single(Artifacts.GetBuyBackableArtifacts()).artifact!.artifactType);

        // The list is filled directly to its limit with ids 1 to 10,000. One more sale must push
        // out the oldest at the front, so the count stays and the first id becomes 2.
        Data.soldArtifacts = [.. Enumerable.Range(1, 10_000).Select(id => new SoldArtifactData { artifact = new() { serialId = id }, soldAtTimestamp = home.Clock.Now.toTimestamp() })];
        Artifacts.RecordSoldArtifactFromConversion(new(), 1);
        Assert.Equal((10_000, 2), (Data.soldArtifacts.Count, Data.soldArtifacts[0].artifact!.serialId));
    }

    [Fact]
    public void A_deed_that_cannot_be_done_changes_nothing_and_says_why()
    {
        var (hero, rival) = (Hero("aldric"), Hero("pip"));
        var (weapon, equipped, ring) = (Give(Weapon), Give(Weapon), Give(Ring));
        // The ring now has two obstacles, a locked slot and a foreign faction. The lock is
        // reported first, and the faction shows once rank and ascension have opened the slot.
        ring.artifactSetId = home.Get<IArtifactDataProvider>().GetAccessorySetIdForCharacterFaction(CharacterFaction.Demons);
        Deeds.Equip(rival, equipped);

        Assert.Equal(ArtifactOperationError.SlotLocked, Deeds.Equip(hero, ring));
        (hero.Data.rank, hero.Data.ascensionLevel) = (6, 6);
        Assert.Equal(ArtifactOperationError.WrongFaction, Deeds.Equip(hero, ring));
        Assert.Equal(ArtifactOperationError.PlayerLevelTooLow, Deeds.Upgrade(weapon, 9));
        // With no gold left, an upgrade to level 4 passes the player level check that stopped
        // level 9 and fails on the price.
        home.Player.SpendGold((int)home.Player.gold, "Test");
        Assert.Equal(ArtifactOperationError.InsufficientGold, Deeds.Upgrade(weapon, 4));
        Data.explicitArtifactCap = 0;
        // Each Give adds one unequipped piece, so the loop ends with the bag exactly full. The
        // refusals that follow depend on this.
        for (var i = Artifacts.UnequippedArtifactsCount; i < Artifacts.MaxUnequippedArtifactsCount; i++) Give(Boots);
        Assert.Equal(ArtifactOperationError.InventoryFull, Deeds.Unequip(equipped));
        Artifacts.RecordSoldArtifactFromConversion(new(), 1);
        Assert.Equal(ArtifactOperationError.InventoryFull, Deeds.BuyBack([Data.soldArtifacts![0].artifact!]));
        // After all the refusals the weapon is still at level 0, the rival still wears his piece
        // and the hero wears nothing.
        Assert.Equal((0, rival.SerialId, 0), (weapon.level, equipped.characterSerialId, hero.EquippedArtifacts.Count));

        // Taking a piece from another hero is refused too while the bag is full. Selling one
        // weapon makes room, and the same call then moves the piece and clears it from the rival's
        // list.
        Assert.Equal((ArtifactOperationError.InventoryFull, rival.SerialId), (Deeds.Equip(hero, equipped), equipped.characterSerialId));
        Deeds.Sell([weapon]);
        Assert.Equal(ArtifactOperationError.None, Deeds.Equip(hero, equipped));
        Assert.Equal([equipped.serialId], hero.EquippedArtifacts);
        Assert.Empty(rival.EquippedArtifacts);
    }

    [Fact]
    public void Who_changes_or_sells_his_gear_is_not_told_that_the_bag_is_full_while_it_has_room()
    {
        var hero = Hero("aldric");
        Deeds.Equip(hero, Give(Weapon));
        var better = Give(Weapon, rank: 2);
        Data.explicitArtifactCap = 0;
        while (Artifacts.UnequippedArtifactsCount < Artifacts.MaxUnequippedArtifactsCount - 1) Give(Boots);
        // The bag is one short of full. The swap puts one piece in and takes one out, so the count
        // must not touch the limit on the way.
        Deeds.Equip(hero, better);
        Deeds.AutoEquip(hero);
        while (Artifacts.UnequippedArtifactsCount < Artifacts.MaxUnequippedArtifactsCount - 1) Give(Boots);
        Assert.True(better.IsEquipped);
        // A worn piece is sold here. If it passed through the bag first, it would take the last
        // place and could leave a message in msgCache.
        Deeds.Sell([better]);
        Assert.Empty(Data.msgCache);
        // The first pair of boots takes the last place and the second goes beyond it. Together
        // they leave one message, not two.
        Give(Boots);
        Give(Boots);
        Assert.Single(Data.msgCache);
    }

    /// Thousands of random actions with restarts in between. No artifact may be lost, worn twice or given for free.
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Whatever_a_player_does_the_books_are_right(int seed)
    {
        var random = new Random(seed);
        string[] names = ["aldric", "pip", "brom", "lioba"];
        foreach (var name in names) Hero(name);
        // A new player is refused higher upgrades for his level, as the test above shows for level
        // 9, and the upgrade branch would then seldom do anything.
        home.Player.IncreaseLevelTo(40);
        for (var i = 0; i < 1000; i++)
        {
            var (hero, all) = (home.Player.AllCharacters[random.Next(home.Player.AllCharacters.Count)], Data.artifacts.Values.ToList());
            // The worth is the change of gold that the action should cause. A needed Give comes
            // before gold is read, as tuple parts are evaluated from left to right.
            var (any, gold, worth) = (all.Count == 0 ? Give(Weapon) : all[random.Next(all.Count)], home.Player.gold, 0L);
            switch (random.Next(12))
            {
                case 0 or 1: Give((ArtifactType)random.Next(9), random.Next(1, 7), random.Next(5)); break;
                case 2 or 3: Deeds.Equip(hero, any); break;
                case 4: Deeds.Unequip(any); break;
                case 5:
                    // The cost has to be read before the upgrade, which changes the level it
                    // depends on. A refused upgrade must cost nothing.
                    worth = -Deeds.UpgradeGoldCost(any, any.level + 1);
                    if (Deeds.Upgrade(any, any.level + 1) != ArtifactOperationError.None) worth = 0;
                    break;
                // The same piece is offered twice in one sale, and the returned sum must still
                // match the gold that arrives.
                case 6: worth = Deeds.Sell([any, Give(Boots), any]); break;
                case 7 when Artifacts.GetBuyBackableArtifacts() is [_, ..] sold:
                    var back = sold[random.Next(sold.Count)].artifact!;
                    worth = -Artifacts.GetBuyBackCost(back);
                    if (Deeds.BuyBack([back]) != ArtifactOperationError.None) worth = 0;
                    break;
                case 8: Deeds.AutoEquip(hero); break;
                case 9: Deeds.UnequipAll(hero); break;
                case 10:
                    home.Get<IPlayerGlyphsManager>().AddGlyph(GlyphType.MultiplyAttack, 1, 1);
                    if (home.Get<IPlayerGlyphsManager>().TryEnchant(any, ArtifactModifier.MultiplyAttack, 1, out _, out _, out _)) worth = -2000;
                    break;
                // Needs the draw 11 in a round divisible by 10, so a thousand rounds restart about
                // eight times. In other rounds this draw does nothing.
                case 11 when i % 10 == 0: Restart(); break;
            }
            Assert.Equal(gold + worth, home.Player.gold);
            // Comes after the comparison, so the gift does not disturb the account. It keeps the
            // player from becoming too poor for the paid actions.
            if (gold < 50_000) home.Player.AddGold(1_000_000);
            AssertInOrder();
        }
    }

    void AssertInOrder()
    {
        var heroes = home.Player.AllCharacters;
        Assert.Equal(Data.artifacts.Values.Count(artifact => !artifact.IsEquipped), Artifacts.UnequippedArtifactsCount);
        Assert.All(Data.artifacts, entry => Assert.Equal(entry.Key, entry.Value.serialId));
        // A piece is either owned or at the trader; an id in both places would mean that it was
        // doubled.
        Assert.Empty(Data.artifacts.Keys.Intersect((Data.soldArtifacts ?? []).Select(sold => sold.artifact!.serialId)));
        // Wearing is recorded twice, on the piece and in the hero's list. Comparing sorted pairs
        // finds a piece that is missing on one side or listed by two heroes.
        Assert.Equal(
            Data.artifacts.Values.Where(artifact => artifact.IsEquipped).Select(artifact => (artifact.characterSerialId, artifact.serialId)).Order(),
            heroes.SelectMany(hero => hero.EquippedArtifacts.Select(id => (hero.SerialId, id))).Order());
        Assert.All(heroes, hero => Assert.Distinct(hero.EquippedArtifacts.Select(id => Data.artifacts[id].artifactType)));
        Assert.All(Data.artifacts.Values, artifact => Assert.Equal(IArtifactMigrationManager.StateValidationResult.Valid, home.Get<IArtifactMigrationManager>().ValidatePrimaryModifier(artifact)));
    }

    /// <summary>
    /// Saving must come before disposal, and the new household reads the same disk. Pieces and
    /// heroes fetched earlier belong to the old household and must not be used afterwards.
    /// </summary>
    void Restart()
    {
        home.Saves.Save();
        home.Dispose();
        home = new(disk, content: RealContent.Tables);
    }

    ICharacter Hero(string name) => home.Recruit(RealContent.IdOf(name));

    /// <summary>
    /// Artifacts are made from set 1 and accessories from the first accessory set, since each kind
    /// has sets of its own. The piece belongs to the player only after AddArtifactToPlayer.
    /// </summary>
    ArtifactInstanceData Give(ArtifactType type, int rank = 1, int hammers = 0)
    {
        var set = type.IsOfSetType(ArtifactSetType.Artifacts) ? 1 : home.Get<IArtifactDataProvider>().AllAccessorySets[0].Id;
        var artifact = Artifacts.CreateNewArtifact(set, type, rank, hammers);
        Artifacts.AddArtifactToPlayer(artifact, new("Test"));
        return artifact;
    }
}
