/*
 * Draws the character to upgrade with his sacrifices and a preview of the result, and lets the
 * player take them back. Build creates the parts once. AltarsView then calls Show at each refresh,
 * which remembers the altar for the dismiss handlers and switches pedestals, stars, experience and
 * abilities on or off to suit it. Dismissing doesn't change the display directly: it presses the
 * character on the altar or returns an item there, and the result appears with the next Show.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Hud.Abilities;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Altars;

/// The target character in the centre, the sacrifices around it, and the resulting upgrade below.
public sealed class AltarSacrificeView : Component
{
    /// <summary>
    /// One less than there are places. With three sacrifices required, pedestals 0 to 2 are usable,
    /// 3 is shown disabled and 4 is hidden.
    /// </summary>
    const int StandsAlwaysShown = 4;
    const float Height = 848, TabsHeight = 76, PreviewY = 92, StarSize = 44;

    /// <summary>
    /// A place's index is also the index in SacrificedCharacters, so this order decides which
    /// pedestal is filled first. X counts from the centre, negative to the left.
    /// </summary>
    static readonly Vector2[] places = [new(-245, 200), new(245, 200), new(-262, 410), new(262, 410), new(0, 575)];

    /// <summary>
    /// Null until the first Show. The dismiss handlers act on this altar, the one shown last.
    /// </summary>
    BaseAltarViewModel? altar;

    public required AscensionAltarHeroHolder targetCharacterElement { get; init; }
    public required AscensionAltarHeroHolder[] sacrificedCharactersElements { get; init; }
    public required Label characterNameText { get; init; }
    public required Button characterDismissButton { get; init; }
    public required SceneObject targetAura { get; init; }
    public required CharacterExperienceView experience { get; init; }
    public required SceneObject starsPlate { get; init; }
    public required SpriteGraphic starsBefore { get; init; }
    public required SceneObject starsArrow { get; init; }
    public required SpriteGraphic starsAfter { get; init; }
    public required AbilitySelectionPanel abilitySelectionPanel { get; init; }

    /// Creates the view of the character to upgrade and the heroes who are sacrificed for him, at the bottom of the altar's scene. It is scaled down if the
    /// scene is low, and always stays above the tabs.
    public static AltarSacrificeView Build(ISceneElement scene)
    {
        var container = scene.Child("Room").FullHeight(720, bottom: TabsHeight).Child("Place").Bottom(720, Height - TabsHeight).Shrinks();
        // The area above the tabs is 848 - 76 = 772 high. The stage is 848 high and moved down by
        // the same 76, so heights on it count from the scene's bottom edge: PreviewY = 92 lies 16
        // above the tabs.
        var stage = container.Child("Stage").Bottom(720, Height, y: -TabsHeight);
        var aura = stage.Paint(new Glow(0xFFF6C0, .7f)).Bottom(620, 620, y: 70).Pulses(pause: 0).Hidden();
        AscensionAltarHeroHolder[] stands = [.. places.Select(place => AscensionAltarHeroHolder.Build(stage, width: 146, scale: 1.15f).Move(place.X, place.Y))];
        // Heroes on the right turn towards the target in the centre. The last place has X = 0 and
        // is treated like those on the left.
        foreach (var stand in stands) stand.heroHolder.lookLeft = stand.Object.Position.X > 0;
        var target = AscensionAltarHeroHolder.Build(stage, width: 300, scale: 2.4f).Move(y: 220);
        target.heroHolder.lookLeft = false;
        var plate = stage.Plate("").Bottom(600, 54, y: PreviewY - 8);
        // Attached to the scene instead of the stage, so it doesn't shrink with the stage.
        var dismiss = scene.IconButton("close", Palette.Slate, iconSize: 30).TopRight(64, 64, x: -17, y: 172).AtWindowEdge(isRight: true);
        dismiss.Object.Name = "Dismiss";
        return stage.Add(new AltarSacrificeView
        {
            targetAura = aura.Object,
            sacrificedCharactersElements = stands,
            targetCharacterElement = target,
            characterNameText = stage.Text("", TextStyles.Title(50)).AutoSize(28).Top(520, 66, y: 96),
            characterDismissButton = dismiss,
            starsPlate = plate.Object,
            starsBefore = plate.Paint(new StarRow(0, 0)),
            starsArrow = plate.Icon("arrow", 26).Mirrored().Object,
            starsAfter = plate.Paint(new StarRow(0, 0)),
            experience = CharacterExperienceView.Build(stage).Bottom(y: PreviewY - 14),
            abilitySelectionPanel = stage.Child("Room").Bottom(620, 96, y: PreviewY - 16).AbilityPanel(slots: 6, size: 96).Center(),
        });
    }

    public void Show(BaseAltarViewModel shown)
    {
        var target = (altar = shown).TargetCharacter;
        targetCharacterElement.Init(target);
        characterNameText.Text = target?.DisplayName ?? "Altars.MainTitle".Translate();
        characterDismissButton.Object.SetActive(shown.ShouldAllowDeselectTarget);
        targetAura.SetActive(shown.ShouldCtaBeInteractable);
        experience.Show(shown as ExperienceAltarViewModel);
        // Null hides all pedestals: at altars of another kind, without a target, and when the
        // upgrade is blocked.
        ShowStands(target is not null && shown.BlockReason is null ? shown as RankUpAltarViewModel : null);
        // `or` belongs to the type pattern, so both types need a target. The stars are computed
        // only if the plate is shown, which is what makes `target!` valid.
        if (starsPlate.SetActiveState(target is not null && shown.Type is AltarType.RankUp or AltarType.Ascend)) ShowStars(shown, target!);
        if (abilitySelectionPanel.Object.SetActiveState(target is not null && shown.Type == AltarType.Abilities))
            abilitySelectionPanel.Init(target!, selectedAbility: null, AbilitySelectionPanel.PanelType.ViewOnly, forceReInit: true,
                abilityFilter: (owner, ability) => owner.CanUpgradeAbility(ability), shouldDisplayLevels: true, shouldDisplayCounterOverlays: false);
    }

    /// Plays the animation of the hero at the altar who receives the power of sacrificed ones.
    public void PlayLevelUpAnimation() => targetCharacterElement.heroHolder.Animations?.TriggerSacrificeLevelUpOnce();

    protected override void OnCreate()
    {
        characterDismissButton.Clicked += DismissTarget;
        targetCharacterElement.Dismissed += DismissTarget;
        // `index` is a new variable in each iteration, so each handler keeps the number of its own
        // pedestal.
        foreach (var (index, stand) in sacrificedCharactersElements.Index()) stand.Dismissed += () => TakeBack(index);
    }

    void DismissTarget()
    {
        // Pressing the character who is already the target is how the altar is told to release
        // him.
        if (altar?.TargetCharacter is { } target) altar.OnCharacterPressed(target);
    }

    void TakeBack(int index)
    {
        // Heroes occupy the first pedestals. With two heroes and one soul, index 2 lies beyond the
        // list and gives null, so a soul is returned instead. It comes from the first item in use,
        // whichever soul's pedestal was dismissed.
        if (altar?.SacrificedCharacters.ElementAtOrDefault(index) is { } hero) altar.OnCharacterPressed(hero);
        else altar?.Items.FirstOrDefault(souls => souls.ItemsUsed > 0)?.UnUseItem();
    }

    /// Shows what the player sacrifices to raise a hero's rank, one item on each pedestal: first other heroes, then souls, which replace missing heroes. A
    /// mega soul replaces all other sacrifices.
    void ShowStands(RankUpAltarViewModel? rank)
    {
        var souls = rank?.Items.FirstOrDefault(item => item.ItemsUsed > 0);
        foreach (var (index, stand) in sacrificedCharactersElements.Index())
        {
            if (!stand.Object.SetActiveState(rank is not null && index < Math.Max(StandsAlwaysShown, rank.SacrificesRequired))) continue;
            // With four required, one hero and a SacrificesCount of 3, pedestal 0 holds the hero,
            // 1 and 2 show souls, and 3 is initialised without a hero, just with the required
            // rank. `souls!` relies on SacrificesCount exceeding the number of heroes only while
            // an item is in use.
            if (index >= rank!.SacrificesRequired || souls is { IsMega: true } && index > 0) stand.InitWithDisabledState();
            else if (index >= rank.SacrificedCharacters.Count && index < rank.SacrificesCount) stand.InitWithHeroSoul(souls!, rank.SacrificeRankRequired);
            else stand.Init(rank.SacrificedCharacters.ElementAtOrDefault(index), rank.SacrificeRankRequired);
        }
    }

    void ShowStars(BaseAltarViewModel shown, ICharacter target)
    {
        StarRow before = new(target.Rank, target.AscensionLevel);
        // Null while the upgrade is blocked, so the present stars stand alone. Otherwise rank 3
        // becomes 4, or MAX_RANK at once with a mega item; ascending keeps the rank and raises
        // Ascended by one.
        var after = shown.BlockReason is not null ? null
            : shown.Type == AltarType.Ascend ? before with { Ascended = before.Ascended + 1 }
            : before with { Rank = shown.Items.IsMegaUsed ? GameConsts.Characters.MAX_RANK : before.Rank + 1 };
        // Leaves half a star of margin at each end and one star's width for the arrow. From rank 3
        // to 4 this is 44 × (1 + 3 + 5) = 396: old stars from 22 to 154, arrow centred at 176, new
        // stars from 198 to 374. Without `after`, `?? 0` replaces the whole sum before it and 44 ×
        // 4 = 176 remains.
        var width = StarSize * (1 + before.Rank + (after?.Rank + 1 ?? 0));
        starsPlate.Bottom(width, y: PreviewY - 8);
        starsBefore.Left(StarSize * before.Rank, StarSize, x: StarSize / 2).Show(before);
        starsArrow.Center(x: StarSize * (1 + before.Rank) - width / 2).SetActive(starsAfter.Object.SetActiveState(after is not null));
        if (after is not null) starsAfter.Right(StarSize * after.Rank, StarSize, x: StarSize / -2).Show(after);
    }
}
