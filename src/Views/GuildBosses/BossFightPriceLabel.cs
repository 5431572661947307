using Engine;
using Game.Battles.Costs;
using Game.Kit;
using Game.Players.Energy;
using Game.StaticData.Icons;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.GuildBosses;

/// On the button that leads to a battle with a guild's boss. It doesn't look ready while there are no keys.
sealed class BossFightPriceLabel(GuildBossCategory category) : Component
{
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly EnergyConfiguration configuration = null!;
    [Inject] readonly IEnergyManagerProvider energies = null!;

    BattleCurrencyType Currency => bosses.categoryData[category]!.battleCurrencyType;
    IPlayerEnergyManager Keys => energies.GetEnergyManager(Currency.ToEnergyType()!.Value);

    protected override void OnEnable()
    {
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
