using Engine;

namespace Game.Summons.List;

/// The dragon shop, as a page of the nest. Where nobody has bound it, the nest has no tab for it.
public interface IDragonShopPageFactory
{
    /// Into a place of the page's size, below the tabs.
    IPage Build(SceneObject place);

    interface IPage
    {
        /// As it stands now, from that section on.
        void Show(int scrollToSectionIndex);
        void ShowDragonShopInfo();
    }
}
