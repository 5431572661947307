using Engine;

namespace Game.Widgets.Lists;

/// Provides the items of a SmartScroll. After changing the number of items or their heights, call Refresh on the list.
public interface ISmartScrollDataProvider
{
    int ItemCount { get; }

    /// The number of unused rows that the list keeps for later, for one of its row templates.
    int PoolSizeForTemplateIndex(int templateIndex);

    /// Fills a row with an item. The row may have been used for another item before.
    void FillItem(int index, SceneObject item, int templateIndex);
    float GetHeight(int index);

    /// The index of the template for an item, if the list has several.
    int TemplateIndexForItemAt(int index) => 0;

    /// True if the item has the full width even if the list has two columns.
    bool TakesWholeLine(int index) => false;
}
