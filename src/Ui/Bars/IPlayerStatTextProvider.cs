using Engine;
using Game.Currencies;

namespace Game.Bars;

public interface IPlayerStatTextProvider
{
    /// Adds a text with the player's amount of a currency to the parent, which must be part of a scene. If the parent already has such a text, that is
    /// changed to the new currency.
    PlayerStatText GetForCurrency(TopPanelCurrency currency, SceneObject parent);
}

sealed class PlayerStatTextProvider : IPlayerStatTextProvider
{
    public PlayerStatText GetForCurrency(TopPanelCurrency currency, SceneObject parent)
    {
        var text = parent.Get<PlayerStatText>() ?? parent.Add(new PlayerStatText());
        text.Show(currency);
        return text;
    }
}
