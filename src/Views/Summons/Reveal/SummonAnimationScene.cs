/*
 * Assembles the summoning screen as one object tree and hands its parts to the
 * SummonAnimationManager that is added to the root and returned. The circle comes first, then a
 * page with the pedestal, egg, character, buttons and info panel. The spinner, parade, confetti
 * and button row start hidden or empty, so what the player sees is left to the manager.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Completion.Pieces;
using Game.Dragons;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Summons.Reveal;

/// Creates the screen that shows summoned heroes and dragons. Dragons hatch from an egg in a nest.
public static class SummonAnimationScene
{
    public const string Name = "SummonAnimationScene";

    [SceneBuilder(Name)]
    public static SummonAnimationManager Build(SceneObject root)
    {
        // Behind holds the circle and Before the page. Light is created after both because the
        // circle's flash goes there and has to cover them.
        var (behind, before) = (root.Child("Behind").Fill(), root.Child("Before").Fill());
        var front = root.Child("Light").Fill();
        var circle = SummonCircleView.Build(behind, front);
        var page = before.Poster();
        // A zero-size anchor on the circle's own ground line, so pedestal, egg and character stay
        // aligned with the circle if Feet changes.
        var feet = page.Child("Feet").Top(0, 0, y: SummonCircleView.Feet);
        var stand = feet.Child("Stand").Add(new SpriteGraphic()).Center(440, 143, y: -22);
        var nest = HatchingEggView.Build(feet);
        var newcomer = SummonedCharacterView.Build(feet);
        // The row fits the 213 button and one 439 button: with the gap of 15 they take 667 of 692.
        // With both wide buttons it would need 1121.
        var buttons = page.Row(spacing: 15).Bottom(692, 122, y: 64).Hidden();
        return root.Add(new SummonAnimationManager
        {
            circle = circle,
            pedestal = stand,
            nestedEgg = nest,
            summonedCharacter = newcomer,
            waiting = feet.Spinner(90).Center(y: 150).Hidden().Object,
            multiReveal = page.Child("Parade").Top(0, 0, y: SummonCircleView.Feet).Add(new MultiSummonRevealView()),
            characterInfo = SummonedCharacterInfoPanel.Build(page.Object),
            confetti = page.Confetti().Top(y: 560).Hidden(),
            animator = root.Add(new Animator { IsUnscaled = true }),
            buttons = buttons.Object,
            closeButton = buttons.ActionButton("General.Done", Palette.Slate, textSize: 41).Center(213, 122).PressedByEnter(),
            summonAgainButton = buttons.ActionButton("Summon.SummonAgain".Translate().InCapitals(), Palette.Yellow, textSize: 50).Center(439, 122),
            freeSummonButton = buttons.ActionButton("General.Continue", Palette.Yellow, textSize: 50).AsDefault().Center(439, 122),
            dragonShopButton = DragonShopToolbarButton.Build(page).TopRight(x: -34, y: 1066),
            summonAgainButtonTooltip = IncreasedChanceTooltip.Build(page, y: 204),
        });
    }
}
