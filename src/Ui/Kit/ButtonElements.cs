using Engine;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Kit.Surfaces;
using Game.Sounds;

namespace Game.Kit;

public static class ButtonElements
{
    internal const float Lift = 4;
    const float Roundness = .31f;

    extension(ISceneElement parent)
    {
        /// A button with text, icon and price, in this order.
        public ActionButton ActionButton(string text, RgbColor rgbColor, float textSize = 38, string? icon = null, string? price = null)
            => parent.AnyButton("ActionButton", rgbColor, Roundness, text, textSize, icon, textSize * 1.4f, price);

        /// A button with an additional text above its label, such as the duration or the result of the action.
        public ActionButton CappedButton(string above, string text, RgbColor rgbColor, float textSize = 38)
        {
            var button = parent.ActionButton(text, rgbColor, textSize);
            button.TopText = above;
            return button;
        }

        /// A button with a smaller second button on its right, which shows the text `other`. Together they fill the parent.
        public SplitActionButton SplitButton(string text, string other, RgbColor rgbColor, float textSize = 38, string? icon = null, string? price = null)
        {
            var place = parent.Child("SplitButton").Fill();
            var (main, dropDown) = (place.ActionButton(text, rgbColor, textSize, icon, price), place.ActionButton(other, rgbColor, textSize));
            var badge = place.Paint(new TagBackground(Palette.Purple)).TopLeft(96, 34, x: 4, y: -20).Hidden();
            badge.Icon("diamond", 38).Left(x: -8);
            return place.Add(new SplitActionButton
            {
                Button = main,
                DropDownButton = dropDown,
                diamondsBadge = badge.Object,
                BadgeText = badge.Text("", TextStyles.Bright(21)).Right(66, 34, x: -4),
                lockBadge = place.Icon("lock", 42).TopRight(x: 8, y: -12).Hidden().Object,
                HasDropDown = true,
            });
        }

        public ActionButton IconButton(string icon, RgbColor rgbColor, float iconSize = 35)
            => parent.AnyButton("IconButton", rgbColor, Roundness, text: "", textSize: iconSize * .7f, icon, iconSize, price: null);

        /// A button that opens a menu below it.
        public ActionButton MenuButton(string text)
        {
            var button = parent.ActionButton(text, Palette.Slate, textSize: 24, icon: "arrow");
            button.Icon.Center(27, 27).Rotated(90);
            return button;
        }

        /// A red, round button on the upper right corner of a frame. Also pressed by Escape.
        public ActionButton CloseButton() => parent
            .AnyButton("CloseButton", Palette.Red, roundness: .5f, text: "", textSize: 24, "close", iconSize: 35, price: null).PressedByEscape()
            .TopRight(66, 66, x: 11, y: -13);

        /// A button for the next or the previous page.
        public ActionButton PageArrow(bool isNext)
        {
            var arrow = parent.IconButton("arrow", Palette.Blue).Center(59, 80);
            arrow.Object.Name = isNext ? "Next" : "Previous";
            if (isNext) arrow.Icon.Mirrored();
            return arrow;
        }

        /// The back button in the upper left corner of the window. Also pressed by Escape.
        public ActionButton BackButton() => parent.IconButton("arrow", Palette.Slate).TopLeft(69, 69, x: 17, y: 17).AtWindowEdge().PressedByEscape();

        /// A button beside the back button that returns to the kingdom, for maps.
        public ActionButton HomeButton() => parent.IconButton("home", Palette.Slate).TopLeft(69, 69, x: 96, y: 17).AtWindowEdge();

        /// A button below the top panel that shows information about the page.
        public ActionButton HelpButton() => parent.IconButton("info", Palette.Blue, iconSize: 40).TopRight(64, 64, x: -17, y: 98).AtWindowEdge(isRight: true);

        /// A round button with a label below it, for the sides of a scene.
        public Button Medal(string icon, string text, RgbColor rgbColor)
        {
            var medal = parent.Paint(new MedalDisc(rgbColor)).Center(88, 88);
            medal.Icon(icon, 58);
            medal.Plate(text).Move(y: -44);
            return medal.Clickable();
        }

        /// A button in the shape of a map pin. Its tip points at a place in the scene where there is something to do or to collect.
        public Button Bubble(string icon, RgbColor rgbColor)
        {
            var bubble = parent.Paint(new MapPinBubble(rgbColor)).Center(79, 91);
            bubble.Icon(icon, 54).Move(y: 9);
            return bubble.Clickable();
        }

        /// A loading animation that covers a button and blocks its clicks.
        internal SceneObject DotsOver(float size)
        {
            var dots = parent.Child("Dots").Add(new TouchArea()).Fill();
            dots.Touchable();
            dots.Spinner(size).Move(y: Lift);
            return dots.Object;
        }

        ActionButton AnyButton(string name, RgbColor rgbColor, float roundness, string text, float textSize, string? icon, float iconSize, string? price)
        {
            ActionButton button = null!;
            var face = parent.Paint(name, () => button.Face);
            var content = face.Child("Content").Fill().Move(y: Lift);
            var row = content.Child("Words").Add(new Row { Spacing = textSize * .24f, FitsContent = true }).Center(0, 1).Shrinks(margin: 12, marginShare: .07f);
            button = new(new(rgbColor, roundness, IsPressed: false))
            {
                Content = content,
                Label = row.Text(text, TextStyles.OnButton(textSize, rgbColor)),
                Icon = row.Icon(icon ?? "", iconSize),
                PriceLabel = row.Text("", TextStyles.OnButton(textSize, rgbColor)),
            };
            button.Text = button.Label.Text;
            button.ShowPrice(icon, price);
            face.Clickable(button);
            button.PressChanged += () => content.Position = new(0, button.IsPressed ? -Lift : Lift);
            return button;
        }
    }

    /// Makes a cell ignore clicks, which then reach the objects behind it. For cells that are normally buttons.
    public static T IgnoresTouches<T>(this T cell) where T : Component
    {
        cell.Object.Get<Graphic>()!.IsTouchTarget = false;
        return cell;
    }

    public static Button Clickable(this Graphic graphic) => graphic.Clickable(new Button());

    /// The button can also be pressed with the Escape key.
    public static T PressedByEscape<T>(this T button) where T : Button
    {
        button.Shortcut = Key.Escape;
        return button;
    }

    /// The button can also be pressed with the Enter key and, if the page has no way back, with Escape.
    public static T PressedByEnter<T>(this T button) where T : Button
    {
        button.Shortcut = Key.Enter;
        return button;
    }

    /// Marks a screen's main action, which Enter triggers.
    public static T AsDefault<T>(this T button, bool isDefault = true) where T : Button
    {
        button.IsDefault = isDefault;
        return button;
    }

    /// Makes the graphic clickable, with a sound, a hover effect and a press animation.
    public static Button Clickable(this Graphic graphic, Button button)
    {
        graphic.Touchable(button);
        if (graphic is SpriteGraphic face) graphic.Object.Add(new HoverHighlight(face));
        graphic.Object.Add(new ButtonPressAnimation(button));
        return button.WithClickSound();
    }

    /// Adds only the click sound, for buttons that must not move when they are pressed.
    public static Button WithClickSound(this Button button)
    {
        button.Object.Add(new ClickSound(Effects.Tap));
        return button;
    }
}
