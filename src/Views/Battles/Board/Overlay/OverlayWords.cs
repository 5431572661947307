/*
 * Builds the overlay of a battle character: health bar, class badge, shield, damage prediction and
 * status icons. CharacterOverlay creates the elements first, then hands them to the components
 * that update them later, so texts and icon names start out empty. StatusRow adds the row of
 * status slots to the same overlay.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Board.Items;
using Game.Kit;
using Game.Widgets.Sliders;

namespace Game.Battles.Board.Overlay;

public static class OverlayWords
{
    const int StatusSlots = 4;
    const float StatusSize = 26, StatusStep = 27, BarBorder = 3.4f;

    /// The bar begins so far behind the class badge that the last of its health is still seen.
    const float BadgeRoom = 12;

    extension(IPlaced at)
    {
        /// As large as its bar, which is 88 wide and 22 high for most; all else stands around it.
        public BattleCharacterUIOverlay CharacterOverlay()
        {
            var overlay = at.Child("Overlay").Center(88, 22);
            // With a width of 88, insets of 6 leave 76, and the move puts the bar between 12 and
            // 88.
            var bar = overlay.AnimatedBar(BarColor.Ally).Fill(sides: BadgeRoom / 2, ends: 0).Move(x: BadgeRoom / 2);
            // HealthBar sets the amount to the share of the maximum that is lost, so a maximum of
            // 75 out of 100 hatches the right quarter.
            var hatching = bar.Child("Disabled").Add(new Painting(() => Hatching.One) { FillsFrom = FillStart.Right }).Fill(BarBorder);
            // Reaches from -17 to 16, so it overlaps the first 4 units of the bar.
            var badge = overlay.Icon("", 33).Left(33, 33, x: -17);
            var shield = overlay.Paint(new ShieldBadge(Palette.Blue, IsBroken: false)).Right(24, 24, x: 12);
            var prediction = overlay.Row(spacing: 0).Top(0, 34, x: -3, y: -34);
            var skull = prediction.Icon("skull", 34);
            skull.Object.Add(new Blink(skull) { minAlpha = .5f, speed = 1.6f });
            return overlay.Add(new BattleCharacterUIOverlay
            {
                healthBar = bar.Object.Add(new HealthBar { hpBar = bar, disabledHpBar = hatching }),
                classIcon = badge,
                topClassAdvantageArrow = badge.Paint(new ClassArrow(Palette.Green, IsUp: true)).Center(21, 21, x: 8, y: -14),
                shieldImage = shield,
                shieldAmountText = shield.Text("", Letters.Bright(18)).Aligned(Align.End).Right(90, 22, x: 1, y: -17),
                statusesContainer = overlay.StatusRow(),
                predictionContainer = prediction.Object,
                willDieIndicator = skull,
                damageImage = prediction.Icon("attack", 28),
                damageLabel = prediction.Text("", Letters.Title(30) with { Color = Palette.Yellow.Light(.35) }),
            });
        }

        /// The slots take no touches: those belong to the tile behind them.
        StatusRow StatusRow()
        {
            // Four steps of 27 make the row 108 wide; the offset of -29 leaves a gap of 3 above
            // the overlay.
            var row = at.Child("Statuses").Top(StatusSlots * StatusStep, StatusSize, x: 2, y: -StatusSize - 3);
            BattleCharacterUIStatusItem[] slots = [.. Enumerable.Range(0, StatusSlots).Select(slot => row.StatusItem(StatusSize).Left(x: slot * StatusStep))];
            foreach (var slot in slots) slot.bgImage.IsTouchTarget = false;
            // The text takes the place of the last slot, which StatusRow.Show hides when there are
            // too many: six statuses give three icons and "+3".
            return row.Add(new StatusRow { statusItems = slots, extraStatusesText = row.Text("", Letters.Bright(20)).Right(StatusStep, StatusSize) });
        }
    }
}
