using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;

namespace Game.Stages.AfterBattle;

/// A suggestion for upgrading a hero, with his portrait. Shown after a defeat.
public sealed class DefeatImprovementItem : Component
{
    public required DefeatPopup.ImprovementAction action { get; init; }
    public required Button actionButton { get; init; }
    public required SpriteGraphic templateImage { get; init; }

    /// Shows the first hero for whom the suggested upgrade is possible. If there is none, the card shows another hero and can't be clicked.
    public void Show(IReadOnlyList<ICharacter> ready, ICharacter fallback)
    {
        templateImage.Show(new UnframedPortraitPicture((ready.Count > 0 ? ready[0] : fallback).CharClass));
        actionButton.Interactable = ready.Count > 0;
    }
}
