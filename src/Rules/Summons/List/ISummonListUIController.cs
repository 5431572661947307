namespace Game.Summons.List;

/// The ways into the tavern and the nest. Whoever names a summon or a fusion is led on to it.
public interface ISummonListUIController
{
    void ShowSummonList(SummonId? chosenSummonId = null);
    void ShowDragonSummonList(SummonId? chosenSummonId = null);
    void ShowDragonShop(int scrollToSectionIndex = 0);
    void ShowFusions(int? chosenFusionEventId = null);
    void ShowDragonFusions(int? chosenFusionEventId = null);
}
