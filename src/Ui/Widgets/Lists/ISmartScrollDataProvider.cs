using Engine;

namespace Game.Widgets.Lists;

/// What a list shows. Whoever changes the number or the heights of the items refreshes the list.
public interface ISmartScrollDataProvider
{
    int ItemCount { get; }

    /// So many rows of this kind are kept for their next use.
    int PoolSizeForTemplateIndex(int templateIndex);

    /// The row may have shown another item before.
    void FillItem(int index, SceneObject item, int templateIndex);
    float GetHeight(int index);

    /// Where there are several kinds of rows.
    int TemplateIndexForItemAt(int index) => 0;

    /// Also in a list with two columns.
    bool TakesWholeLine(int index) => false;
}
