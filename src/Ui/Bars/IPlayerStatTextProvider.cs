using Engine;
using Game.Currencies;

namespace Game.Bars;

public interface IPlayerStatTextProvider
{
    /// The parent has to stand in a scene. It has one text: asked for another currency, that one shows it.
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
