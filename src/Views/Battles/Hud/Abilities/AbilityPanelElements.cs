/*
 * Builds the row of ability buttons and the panel that describes the selected ability, and hands
 * the created objects to the components that run them. AbilityPanel creates one AbilityItem for
 * each slot, and each item gets two shades from Counter. The info panel takes a finished picker,
 * because it later looks up the described button there. Texts start empty and the ability buttons
 * hidden, until the Init methods of the components fill and show them.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Battles.Surfaces;
using Game.Kit;
using Game.Screens.Tooltips;

namespace Game.Battles.Hud.Abilities;

public static class AbilityPanelElements
{
    /// <summary>
    /// Both the height of the row with the facts and the upper inset of the description, which
    /// therefore starts right below that row.
    /// </summary>
    const float FactsHeight = 27;

    extension(ISceneElement parent)
    {
        /// Creates the panel with a character's abilities at the left edge of its parent. It is scaled down if there isn't enough room.
        public AbilitySelectionPanel AbilityPanel(int slots, float size = 120)
        {
            // The gap grows with the buttons: 120 / 8 = 15 for the default size.
            var row = parent.Child("Abilities").Add(new Row { Spacing = size / 8, FitsContent = true }).Left(0, size).Shrinks();
            // The spacer must be a child of the same row as the buttons, because
            // AbilitySelectionPanel moves it among them by its index.
            return row.Object.Add(new AbilitySelectionPanel
            {
                abilityItems = [.. Enumerable.Range(0, slots).Select(_ => row.AbilityItem(size).Hidden())],
                passiveSpacer = row.Child("Spacer").Center(0, size).Hidden(),
            });
        }

        public AbilitySelectionItem AbilityItem(float size)
        {
            // The outer object carries the component and the button that uses the ability.
            // Everything else lies on the face, which takes the click that selects.
            var item = parent.Child("Ability").Center(size, size);
            var face = item.Paint(new AbilityButtonBackground(IsChosen: false)).Fill();
            var ring = face.ChosenRing(AbilityButtonBackground.Roundness).Hidden();
            var icon = face.Icon("star", size * .65f);
            // Created after the icon and before the lock, so that the shades lie over the icon and
            // the lock over the shades.
            var (cooldown, triggers) = (face.Counter(size), face.Counter(size));
            var locked = face.Child("Lock").Fill().Hidden();
            locked.Icon("lock", size * .45f).Move(y: size * .1f);
            // The star on the lock and the empty texts are only initial content. ShowLock in
            // AbilitySelectionItem sets the star's colour and number, and Init the level.
            return item.Add(new AbilitySelectionItem
            {
                button = face.Clickable(),
                backgroundImage = face,
                selectionRing = ring.Object,
                abilityImage = icon,
                cooldownOverlay = cooldown,
                triggersOverlay = triggers,
                lockedOverlay = locked,
                lockedIcon = locked.Icon("star", size * .27f).Move(x: size * .13f, y: -size * .3f),
                lockedLevelText = locked.Text("", TextStyles.Bright(size * .24f)).Center(size * .3f, size * .34f, x: -size * .14f, y: -size * .3f),
                levelText = face.Text("", TextStyles.Bright(size * .2f)).Bottom(size, size * .3f).Hidden(),
                killIndication = face.Icon("skull", size * .36f).Move(x: size * .38f, y: size * .36f).Pulses(seconds: .8f, pause: .4f).Hidden().Object,
                activateAbilityButton = item.ActionButton("Battle.Use", Palette.Green, textSize: 25).Bottom(size, 56, y: -16).Hidden(),
            });
        }

        public BattleAbilityInfoPanel AbilityInfoPanel(AbilitySelectionPanel picker)
        {
            var plate = parent.Paint(new InfoPanelBackground());
            // Only the vertical place is final here. BattleAbilityInfoPanel moves the arrow
            // sideways to the selected button in LateUpdate.
            var arrow = plate.Paint(new InfoPanelPointer()).Bottom(26, 11, y: -10);
            plate.Icon("info", 28).Right(x: -8);
            var container = plate.Child("Room").Fill(sides: 31, ends: 2).Move(x: -17);
            var facts = container.Child("Facts").Add(new Row { Spacing = 7, FitsContent = true }).TopLeft(0, FactsHeight).Shrinks();
            // The target starts with the icon for hits only until Init shows the ability's own
            // target sprite. The icons of the other two facts stay as they are.
            return plate.Object.Add(new BattleAbilityInfoPanel
            {
                abilitySelectionPanel = picker,
                panelButton = plate.Touchable().WithClickSound(),
                bottomArrow = arrow.Object,
                titleText = facts.Text("", TextStyles.Bright(22)),
                target = facts.Fact(AttackTypeIcons.IconHits),
                hits = facts.Fact(AttackTypeIcons.IconHits),
                cooldown = facts.Fact(AttackTypeIcons.IconCycle),
                actionText = container.Text("", TextStyles.Pale(22)).Wrapped().Aligned(Align.Start, Align.Start).AutoSize(16).Shortened()
                    .Fill(sides: 0, top: FactsHeight, bottom: 0),
            });
        }

        (SpriteGraphic, Label) Fact(StaticSprite icon) => (parent.Paint(icon).Center(24, 24), parent.Text("", TextStyles.Pale(21)));

        // Shade, number and component hang on one object, so that AbilityCooldownView shows or
        // hides them together. The shade fills from below: with 1 of 4 turns left, the lower
        // quarter is covered.
        AbilityCooldownView Counter(float size)
        {
            // The square is only the first picture, since AbilityCooldownView.Show replaces it
            // with a round or square one.
            var picture = new AbilityCooldownShade(IsRound: false);
            var shade = parent.Child("Counter").Add(new SpriteGraphic(() => picture) { FillsFrom = FillOrigin.Bottom }).Fill().Hidden();
            var textStyle = TextStyles.Bright(size * .49f) with { OutlineWidth = size / 30, Drop = size / 36 };
            return shade.Object.Add(new AbilityCooldownView { Shade = shade, Number = shade.Text("", textStyle).Fill() });
        }
    }
}
