/*
 * Builds the popup that presents a finished upgrade, and hands its pieces to
 * SacrificeCompletePopupView, which fills and times them. The backgrounds fill the window, while
 * the page is split into a scaled half for the hero and one for the list of changes. The number of
 * rows is fixed here: one for each stat that can be displayed, and MaxAuras for auras.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Game.Completion.Pieces;
using Game.Heroes.Displays;
using Game.Heroes.Upgrades;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Sliders;
using SkiaSharp;

namespace Game.Altars;

public static class SacrificeCompletePopupScene
{
    /// <summary>
    /// Used both to register the builder and by the controller that preloads this scene, so the two
    /// can't drift apart.
    /// </summary>
    public const string Name = "SacrificeCompletePopupScene";

    const int Lights = 8, MaxAuras = 4;
    /// <summary>
    /// Feet is the height of the hero's feet, from which the things around him are placed: the aura
    /// starts at 640 - 540 = 100 and the lights meet at 640 - 180 = 460. Change it, and they move
    /// along.
    /// </summary>
    const float Feet = 640, Aside = -292;

    [SceneBuilder(Name)]
    public static SacrificeCompletePopupView Build(SceneObject root)
    {
        var land = root.Child("Land").Add(new SpriteGraphic()).BlockTouches().FillWindow();
        var rays = root.Child("Rays").Add(new SpriteGraphic { Tint = SKColors.White.WithAlpha(165) }).FillWindow();
        var page = root.Poster();
        (page.CompactHeight, page.CompactWidth) = (() => 1220, 910);
        // the half of the page with the hero, and the half with his upgrades
        var (left, right) = (page.Part(up: -195, right: Aside, scale: .82f), page.Part(up: 510, right: 182));
        var aura = left.Child("Aura").Add(new SpriteGraphic()).Top(700, 700, y: Feet - 540).Pulses(pause: 0);
        var hero = AscensionAltarHeroHolder.Build(left, width: 360, scale: 2.7f).Top(0, 0, y: Feet);
        // Has to happen before the view calls Init, because showClass is read when the character
        // is loaded.
        hero.heroHolder.lookLeft = hero.showClass = false;
        // A point without size, around which the view moves the lights by setting their positions.
        var middle = left.Child("Middle").Top(0, 0, y: Feet - 180);
        var rows = right.Child("Room").Top(700, 640, y: 812).Child("Rows").Add(new Column { Spacing = 5, FitsContent = true })
            .Top(UpgradeComparisonRow.Width, 0).Shrinks();
        var bar = rows.Child("Experience").Center(UpgradeComparisonRow.Width, 50);

        // The initializers run from top to bottom, and several add children to rows. Reordering
        // them changes the order in which the upgrade rows are created.
        return root.Add(new SacrificeCompletePopupView
        {
            landscape = land,
            rays = rays,
            characterAuraImage = aura,
            heroHolder = hero,
            lights = [.. Enumerable.Range(0, Lights).Select(_ => middle.Paint(new Glow(0xFFF6C0, 1)).Center(150, 150).Object)],
            confetti = page.Confetti().Top(y: Feet - 300).Hidden(),
            titleText = page.BigTitle("", size: 84, arch: 12).Top(680, 150, y: 60),
            characterStars = page.Part(up: -328, right: Aside, scale: .65f).RankStars(size: 84, showsDisabled: true).Top(600, 84, y: Feet + 78),
            experience = bar,
            sliderView = bar.AnimatedBar(BarColor.Experience, textSize: 23).Left(390, 38),
            additionText = bar.Text("", TextStyles.Bright(32)).AutoSize(20).Right(140, 46),
            levelUpgrade = new(rows),
            statUpgrades = [.. SacrificeCompletePopupViewModel.AllowedStatsForDisplay.Select(_ => new CharacterStatUpgrade(rows))],
            auraUpgrades = [.. Enumerable.Range(0, MaxAuras).Select(_ => new CharacterAuraUpgrade(rows))],
            abilityUpgrade = AbilityUpgradeView.Build(rows),
            extras = UnlockedAbilitiesView.Build(rows, MaxAuras),
            continueButton = page.ActionButton("General.Continue", Palette.Yellow, textSize: 46).AsDefault().Bottom(430, 110, y: 34).Pops(),
            skipOverlay = root.Child("Skip").Add(new TouchArea()).FillWindow().Touchable().PressedByEnter(),
        });
    }
}
