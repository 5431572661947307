using Engine;
using Game.Widgets.Lists;

namespace Game.Arena.Attack;

/// Provides the rows for a list of arena battles: the opponents that can be attacked, or the log of past battles if `isLog` is true. The scroll position is
/// kept if the cards haven't changed.
sealed class BattleListView(SmartScroll scroll, bool isLog, Action<BattleCardModel> onAttackPressed) : ISmartScrollDataProvider
{
    const int RowsKept = 10;
    IReadOnlyList<BattleCardModel> cards = [];

    public int ItemCount => cards.Count;
    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;
    public float GetHeight(int index) => BattleCardView.Height;

    public void FillItem(int index, SceneObject item, int templateIndex) => item.Get<BattleCardView>()!.Init(cards[index], isLog, onAttackPressed);

    public void Show(IReadOnlyList<BattleCardModel> next)
    {
        var isSame = cards.Count > 0 && cards.Select(card => card.id).SequenceEqual(next.Select(card => card.id));
        cards = next;
        if (isSame) scroll.Refresh(shouldResetScroll: false);
        else scroll.Init(this);
    }
}
