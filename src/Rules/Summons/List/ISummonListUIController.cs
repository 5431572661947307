namespace Game.Summons.List;

/// Opens the lists of summons and fusions for heroes or dragons, optionally with a selected entry.
public interface ISummonListUIController
{
    void ShowSummonList(SummonId? chosenSummonId = null);
    void ShowDragonSummonList(SummonId? chosenSummonId = null);
    void ShowDragonShop(int scrollToSectionIndex = 0);
    void ShowFusions(int? chosenFusionEventId = null);
    void ShowDragonFusions(int? chosenFusionEventId = null);
}
