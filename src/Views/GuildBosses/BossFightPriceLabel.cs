/*
 * Keeps the price on a guild boss button current: the boss category gives a battle currency, this
 * gives the energy manager, and each change of its energy while the label is on redraws the price.
 */
using Engine;
using Game.Battles.Costs;
using Game.Kit;
using Game.Players.Energy;
using Game.StaticData.Icons;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.GuildBosses;

/// Shows the price on the button for a guild boss. The button looks disabled if the player has too few keys.
sealed class BossFightPriceLabel(GuildBossCategory category) : Component
{
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly EnergyConfiguration configuration = null!;
    [Inject] readonly IEnergyManagerProvider energies = null!;

    BattleCurrencyType Currency => bosses.categoryData[category]!.battleCurrencyType;
    /// <summary>
    /// The currency has to have an energy type, otherwise Value throws.
    /// </summary>
    IPlayerEnergyManager Keys => energies.GetEnergyManager(Currency.ToEnergyType()!.Value);

    protected override void OnEnable()
    {
        // Held in a local variable so that the handler is removed from the same manager to which
        // it was added.
        var keys = Keys;
        ListenWhileOn(() => keys.onEnergyChanged += Show, () => keys.onEnergyChanged -= Show);
        Show();
    }

    void Show()
    {
        var price = configuration.guildBossEnergyCost;
        Object.Get<ActionButton>()!.ShowPrice(BattleCurrencySpriteIcons.GetBattleCurrencySprite(Currency),
            price.ToGameString(), canPay: Keys.EnergyRemaining >= price);
    }
}
