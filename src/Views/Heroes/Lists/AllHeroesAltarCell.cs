/*
 * Extends the ordinary hero cell with a lock, a link mark and a text, all decided by an altar.
 * Init stores the altar and listens to the hero's lock state, then the base class shows the hero
 * and calls ReloadData. That method asks the altar again for each mark, so a changed lock state
 * only has to trigger it.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Kit;

namespace Game.Heroes.Lists;

/// A hero in the list of an altar, where heroes are sacrificed to upgrade another one. Shows whether he is locked against being sacrificed, and what his
/// sacrifice would give.
public sealed class AllHeroesAltarCell : AllHeroesCell, IAllHeroesCell<AllHeroesAltarCell>
{
    public interface IAltar
    {
        bool ShouldHeroCellBeLocked(ICharacter character);
        bool IsWantedElsewhere(ICharacter character);
        string? GetSpecificOverlayText(ICharacter character);
        bool ShouldShowNotificationOnHero(ICharacter character);
    }

    IAltar? altar;

    public required SceneObject lockedGraphics { get; init; }
    public required SceneObject fusionMark { get; init; }

    /// <summary>
    /// The altar's text comes first; if it is null, the base class falls back to
    /// SelectedSortDisplayFunc. Either one replaces the selection and lock marks of the base cell.
    /// </summary>
    protected override AllHeroesCellInfoOverlay.Info? Info
        => Character is { } hero && altar?.GetSpecificOverlayText(hero) is { } text ? new(text) : base.Info;

    public static new AllHeroesAltarCell Create(ISceneElement parent, float width) => Create(parent, width,
        cell => new AllHeroesAltarCell
        {
            Cell = cell,
            lockedGraphics = cell.Icon("lock", width * .3f).BottomRight(y: width * .24f).Hidden().Object,
            fusionMark = cell.Icon("link", width * .3f).BottomLeft(y: width * .24f).Hidden().Object,
        });

    public void Init(ICharacter character, IAltar altarViewModel)
    {
        ListenUntilNext(() => character.OnSacrificeLockStateChanged += ReloadData, () => character.OnSacrificeLockStateChanged -= ReloadData);
        // Must precede Init(character), whose ReloadData already asks the altar. Otherwise a new
        // cell would stay without marks and a reused one would ask its previous altar.
        altar = altarViewModel;
        Init(character);
    }

    public override void ReloadData()
    {
        base.ReloadData();
        // ReloadData can run before Init, for example when SelectedSortDisplayFunc is set.
        if (Character is not { } hero || altar is null) return;
        lockedGraphics.SetActive(altar.ShouldHeroCellBeLocked(hero));
        fusionMark.SetActive(altar.IsWantedElsewhere(hero));
        // SetState uses the same badge for Advised but calls ReloadData afterwards, so the altar's
        // answer prevails.
        SetupExclamationNotification(altar.ShouldShowNotificationOnHero(hero));
    }
}
