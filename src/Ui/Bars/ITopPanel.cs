using Game.Currencies;

namespace Game.Bars;

/// The strip of currencies along the upper edge. There is one, at home, and it serves every screen that opens there.
public interface ITopPanel
{
    void Show(TopPanelState state, int sortingOrder);
}
