using Engine;

namespace Game.Summons.List;

/// Creates the dragon shop as a page of the dragons' nest. Without an implementation, there is no tab for it.
public interface IDragonShopPageFactory
{
    /// Creates the page of the dragon shop below the tabs of the summon screen. `place` has the page's size.
    IPage Build(SceneObject place);

    interface IPage
    {
        /// Updates the page of the dragon shop and scrolls to a section.
        void Show(int scrollToSectionIndex);
        void ShowDragonShopInfo();
    }
}
