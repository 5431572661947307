/*
 * Checks the amounts shown for currencies against the player's data in a started game. Show puts
 * an empty label into the scene and has the provider supply the text of a currency for it; a test
 * then changes the data and reads the label or the presented value. Gold, energy and power get a
 * little over a second to count to a new amount, while the item test reads its label at once.
 */
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Kit;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Signals;
using SkiaSharp;
using Xunit;
using static Game.Currencies.TopPanelCurrency;

namespace Tests.Bars;

public sealed class AmountTests : IDisposable
{
    readonly StartedGame started = new();

    IPlayer Player => started.Player;

    public void Dispose() => started.Dispose();

    [Fact]
    public void Every_currency_has_its_icon_and_looking_adds_nothing_to_the_save()
    {
        var items = Player.data.consumableItems.Count;
        started.Get<ISkillScrollsTextValueProvider>().SetRarity(ObjectRarity.Uncommon);

        Assert.All(Enum.GetValues<TopPanelCurrency>().Except([TowersArenaScore]), currency => Assert.True(DrawingLibrary.HasIcon(Show(currency).Text.Icon!), $"{currency}"));

        Assert.Equal(0, Show(SkillScroll).Text.CurrentStatValue);
        // Looking at a currency must not create an entry for an item that the player does not own.
        Assert.Equal(items, Player.data.consumableItems.Count);
        Assert.Empty(started.Game.Host.Errors);
    }

    [Fact]
    public void Gold_counts_its_way_takes_up_a_second_change_and_jumps_unseen()
    {
        var (start, (text, label)) = (Player.gold, Show(Gold));
        Player.AddGold(1000);
        Run(.5);
        Assert.InRange(text.CurrentPresentedValue - start, 450, 550);
        Run(.55);
        Assert.Equal("4,000", label.Text);

        Player.AddGold(1000);
        Run(.5);
        Player.AddGold(1000);
        Run(.1);
        // At about 1500 the goal moves to 3000, and a tenth of a second adds up to 150. Starting
        // over from 1000 would give about 1200, and a jump to the former goal 2000.
        Assert.InRange(text.CurrentPresentedValue - start, 1450, 1650);
        Run(1);
        Assert.Equal(start + 3000, text.CurrentPresentedValue);

        label.Object.SetActive(false);
        Player.AddGold(1000);
        label.Object.SetActive(true);
        // No time has passed since the label came back, so the change it missed must not be
        // counted out.
        Assert.Equal("7,000", label.Text);
    }

    [Theory]
    [InlineData(-1, "{0}/{1}", AmountState.Under)]
    [InlineData(0, "{0}/{1}", AmountState.AtCap)]
    [InlineData(1, "{0}", AmountState.Over)]
    public void Energy_names_its_cap_unless_it_is_above(int beyond, string written, AmountState state)
    {
        var (text, label) = Show(Energy);
        var energy = started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        // Emptied first, so that the next call lands exactly on the cap or one beside it.
        energy.UseEnergy(energy.EnergyRemaining, "Test");
        energy.AddEnergy(energy.EnergyCap + beyond);
        Run(1.1);
        Assert.Equal((string.Format(written, energy.EnergyCap + beyond, energy.EnergyCap), state), (label.Text, text.CurrentValueAmountState));
    }

    [Fact]
    public void An_army_without_room_shows_its_count_in_red()
    {
        started.Order();
        var army = started.Get<IArmyCapSizeManager>();
        // Fills the army up to its cap, whatever Order has put there, so that count and cap are
        // the same number.
        started.Order(heroes: [.. Enumerable.Repeat("pip", army.CurrentArmyCap - Player.AllCharacters.Count)]);
        var label = Show(ArmySizeCap).Label;
        Assert.Contains("<color", label.Text);
        Assert.Equal($"{army.CurrentArmyCap}/{army.CurrentArmyCap}", label.PlainText);
    }

    [Theory]
    [InlineData(FullRefillEnergy, PurchaseableItemTypes.EnergyRefill, 801, "1,234")]
    [InlineData(WoodCurrency, PurchaseableItemTypes.ConstructionMaterial, 1073, "1.23K")]
    [InlineData(GreaterCouragePotions, PurchaseableItemTypes.Potion, 971, "1.23K")]
    [InlineData(ExpertTankTalentItems, PurchaseableItemTypes.TalentItem, 1003, "1.23K")]
    [InlineData(SummonDragonIce, PurchaseableItemTypes.Collectible, 1072, "1,234")]
    [InlineData(HeroSoul, PurchaseableItemTypes.HeroSoul, 936, "1,234")]
    public void An_item_follows_the_inventory(TopPanelCurrency currency, PurchaseableItemTypes itemType, int id, string written)
    {
        var label = Show(currency).Label;
        // Adds what is missing to 1234, whatever the player owns already; with 34 that is 1200.
        Player.AddItemToInventory(itemType, id, 1234 - Player.itemAmount(itemType, id));
        Assert.Equal(written, label.Text);
    }

    [Fact]
    public void Power_follows_a_hero_who_grows()
    {
        started.Order();
        var text = Show(Power).Text;
        var hero = Player.AllCharacters[0];
        var before = hero.Power;
        hero.GainExperience(hero.GetExperienceNeededForMaxLevel(), ExperienceHolder.ExperienceSource.PlayerGainedXp);
        Run(1.1);
        // Without growth the comparison below would prove nothing.
        Assert.True(hero.Power > before);
        Assert.Equal(hero.Power, text.CurrentPresentedValue);
    }

    [Fact]
    public void A_colour_reaches_the_potions_of_its_tier_and_nothing_else()
    {
        Label[] labels = [Show(GreaterForcePotions).Label, Show(LesserFaithPotions).Label, Show(Gold).Label];
        // The signal names Faith but reaches Greater Force: the tier decides and not the kind, so
        // Lesser Faith keeps its colour.
        started.Get<IProjectContextSignalBus>().Fire(new UpdateTopPanelCurrencyColor(SKColors.Red, GreaterFaithPotions));
        Assert.Equal([true, false, false], labels.Select(label => label.Style.Color == SKColors.Red));
    }

    void Run(double seconds) => started.Game.Host.Run(seconds);

    (PlayerStatText Text, Label Label) Show(TopPanelCurrency currency)
    {
        // The value is dropped, so the read counts for what the getter does; it stays ahead of the
        // first use of the scene.
        _ = Player;
        var label = started.Game.Host.Scene.Root.Text("", TextStyles.Bright(23));
        return (started.Get<IPlayerStatTextProvider>().GetForCurrency(currency, label.Object), label);
    }
}
