/*
 * Builds the toggle widgets under a parent element. Each method creates the graphics, adds the
 * matching component to them and gives it its parts, so that the component itself never has to
 * search for them. What depends on the state of the game is set later through the returned
 * component, for example with Init or Configure.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Badges;

namespace Game.Widgets.Toggles;

public static class ToggleElements
{
    extension(ISceneElement parent)
    {
        /// A button that is green while the auto-battle is on.
        public AutoBattleToggleButtonView AutoBattleButton(float textSize = 23)
        {
            // The size grows with the text: the default of 23 gives a width of 23 * 6 = 138 and a
            // height of 23 * 2.6 = 59.8.
            var button = parent.ActionButton("PreBattle.Auto", Palette.Slate, textSize, "auto").Center(textSize * 6, textSize * 2.6f);
            return button.Object.Add(new AutoBattleToggleButtonView { ToggleButton = button, Toggle = button.Object.Add(new Toggle()) });
        }

        public QuickBattleToggle QuickBattleToggle()
        {
            var place = parent.Child("QuickBattleToggle").Center(320, 59);
            // Fills the same place as the check box and starts hidden. Configure later shows one
            // of the two and hides the other.
            var locked = place.Child("Locked").Add(new TouchArea()).Fill().Hidden();
            var row = locked.Row(spacing: 13).Fill();
            row.Icon("lock", 43);
            row.Text("QuickBattle", TextStyles.Quiet(24));
            return place.Add(new QuickBattleToggle { Toggle = place.CheckBox("QuickBattle").Fill(), lockedClickable = locked.Clickable() });
        }

        public TitleBarTabButton TitleBarTab(string text, ToggleGroup group)
        {
            // Created before the pill, because the pill's paint function reads it, but only added
            // to the pill's object at the end, once that exists.
            var toggle = new Toggle { Group = group };
            var (chosen, other) = (new TabPill(IsChosen: true), new TabPill(IsChosen: false));
            var pill = parent.Paint("TitleBarTab", () => toggle.IsChosen ? chosen : other).Center(158, 61);
            var label = pill.Text(text, TextStyles.OnTab(24, isChosen: false)).Fill(sides: 14, ends: 0).AutoSize(20);
            // The label is created in the style of an unselected tab, so it relies on this handler
            // to follow the toggle.
            toggle.Shown += isChosen => label.Style = TextStyles.OnTab(24, isChosen);
            pill.Clickable().Clicked += toggle.Turn;
            return pill.Object.Add(new TitleBarTabButton { Toggle = pill.Object.Add(toggle), Label = label, NotificationContainer = pill.Badges() });
        }

        public PickerButton PickerButton()
        {
            // Without text and with a hidden badge until Init sets both, along with the colour.
            var button = parent.MenuButton("").Center(220, 69);
            return button.Object.Add(new PickerButton { Button = button, notification = button.Badge("!").Hidden().Object });
        }

        public PickerMenuItem PickerMenuItem()
        {
            // The button's own text stays empty, since the name has a separate label on the left.
            // Slate is only the colour until the row is filled.
            var button = parent.ActionButton("", Palette.Slate).Center(440, 92);
            // Holds the text and the star, so that both are hidden together. Of the width of 130,
            // the text takes 88 and the star 38, which leaves a gap of 4.
            var progress = button.Content.Child("Progress").Right(130, 40, x: -84);
            return button.Object.Add(new PickerMenuItem
            {
                Button = button,
                leftLabelText = button.Content.Text("", TextStyles.OnButton(28, Palette.Slate)).Aligned(Align.Start).AutoSize(20).Left(200, 60, x: 24),
                unlockedContainer = progress,
                rightLabelText = progress.Text("", TextStyles.Bright(23)).Aligned(Align.End).AutoSize(20).Left(88, 40),
                rightLabelImage = progress.Icon("star", 38).Right(),
                lockedContainer = button.Content.Icon("lock", 44).Right(x: -84).Object,
                finalRewardCellMarker = button.Content.Child("FinalReward").Right(62, 62, x: -14),
                notificationContainer = button.Badge("!").Object,
            });
        }

        /// A tab with an arrow to the next step. The last one has none.
        public ArrowTabSwitchButtonView ArrowTabSwitch(string text, ToggleGroup group, bool isLast = false)
        {
            // Blue is the colour of a step that is neither selected nor special; Initialize sets
            // the actual one.
            var button = parent.ActionButton(text, Palette.Blue, textSize: 30).Center(96, 69);
            if (!isLast) button.Icon("arrow", 28).Right(x: -14).Mirrored();
            return button.Object.Add(new ArrowTabSwitchButtonView
            {
                button = button,
                toggle = button.Object.Add(new Toggle { Group = group }),
                checkmark = button.Icon("tick", 46).Move(y: 4).Hidden().Object,
            });
        }

        public SeasonalBuffButtonView SeasonalBuffButton()
        {
            // The icon is a start value, which Init replaces with the one for the status type.
            var button = parent.IconButton("bonus", Palette.Purple, iconSize: 42).Center(69, 69);
            return button.Object.Add(new SeasonalBuffButtonView { button = button });
        }
    }
}
