using Engine;
using Game.Currencies;

namespace Game.Bars;

public interface IPlayerStatTextProvider
{
    /// Adds the text to the parent, which must be part of a scene. If the parent already has one, that is changed to the new currency.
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
