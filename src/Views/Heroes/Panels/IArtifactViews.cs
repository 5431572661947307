using Engine;
using Game.Artifacts;
using Game.Characters;

namespace Game.Heroes.Panels;

/// How what a hero wears is drawn. Where nobody has bound it, cards have no page for artifacts.
public interface IArtifactViews
{
    /// 112 wide and high.
    ISlot Slot(IPlaced at, ArtifactType type);

    /// The sets that he wears, in a place of its own size.
    ISets Sets(IPlaced at);

    interface ISlot
    {
        event Action? OnClicked;

        void Init(ArtifactInstanceData? artifact, ICharacter character, bool isViewOnly, bool isSelected);
    }

    interface ISets
    {
        void DisplayForCharacter(ICharacter character, bool isReadOnly, Action onNoSetsEquipTooltipPressed);
    }
}
