using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Board.Items;
using Game.Characters;
using Game.Kit;
using Game.Widgets.Sliders;

namespace Game.Battles.Board.Overlay;

public static class CharacterOverlayElements
{
    const int StatusSlots = 4;
    const float StatusSize = 21, StatusStep = 19, BarBorder = 3.4f;

    /// The space at the start of a character's health bar for the class badge, so that low health stays visible.
    const float BadgeRoom = 12;

    extension(ISceneElement parent)
    {
        /// Creates the display at a character's feet. Its size is that of the health bar; everything else is placed around it and stays on the character's
        /// tile.
        public BattleCharacterUIOverlay CharacterOverlay()
        {
            var overlay = parent.Child("Overlay").Center(84, 19);
            var bar = overlay.AnimatedBar(BarColor.Ally).Fill(sides: BadgeRoom / 2, ends: 0).Move(x: BadgeRoom / 2);
            var hatching = bar.Child("Disabled").Add(new SpriteGraphic(() => ReducedMaxHealthPicture.One) { FillsFrom = FillOrigin.Right }).Fill(BarBorder);
            var badge = overlay.Icon("", 28).Left(28, 28, x: -13);
            var shield = overlay.Paint(new ShieldBadge(Palette.Blue, IsBroken: false)).Right(22, 22, x: 8);
            var prediction = overlay.Row(spacing: 0).Top(0, 34, x: -3, y: -34);
            var blow = prediction.Icon("attack", 28);
            var skull = blow.Icon("skull", 34).Center(34, 34, y: 30);          // above the sword, since long numbers need the space beside it
            skull.Object.Add(new GraphicBlink(skull) { minAlpha = .5f, speed = 1.6f });
            return overlay.Add(new BattleCharacterUIOverlay
            {
                healthBar = bar.Object.Add(new HealthBar { hpBar = bar, disabledHpBar = hatching }),
                classIcon = badge,
                topClassAdvantageArrow = badge.Paint(new ClassAdvantageArrow(Palette.Green, CharacterClassRelation.Advantage)).Center(21, 21, x: 8, y: -14),
                shieldImage = shield,
                shieldAmountText = shield.Text("", TextStyles.Bright(18)).Aligned(Align.End).Right(90, 22, x: 1, y: 17),
                statusesContainer = overlay.StatusRow(),
                predictionContainer = prediction.Object,
                willDieIndicator = skull,
                damageImage = blow,
                damageLabel = prediction.Text("", TextStyles.Title(30) with { Color = Palette.Yellow.Light(.35) }),
            });
        }

        /// The column of status icons at the left edge of the tile. They ignore clicks, which select the tile.
        StatusRow StatusRow()
        {
            var row = parent.Child("Statuses").TopLeft(StatusSize, StatusSlots * StatusStep, x: -14, y: -StatusSlots * StatusStep - 3);
            BattleCharacterUIStatusItem[] slots =
                [.. Enumerable.Range(0, StatusSlots).Select(slot => row.StatusItem(StatusSize).Bottom(StatusSize, StatusSize, y: slot * StatusStep))];
            foreach (var slot in slots) slot.bgImage.IsTouchTarget = false;
            return row.Add(new StatusRow { statusItems = slots, extraStatusesText = row.Text("", TextStyles.Bright(18)).Top(StatusSize + 10, StatusSize) });
        }
    }
}
