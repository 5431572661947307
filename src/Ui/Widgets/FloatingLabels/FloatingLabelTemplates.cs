using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Widgets.FloatingLabels;

public static class FloatingLabelTemplates
{
    const float Going = .25f;

    /// The distances by which floating texts rise. Those above characters in battles are short, so that the texts stay near their characters.
    const float ShortWay = 22, LongWay = 60;

    /// Creates a label for a text, which is visible longer than a number.
    public static FloatingLabel Word(SceneObject root) => Build(root, TextStyles.Title(32), delayTime: 1.1f, ShortWay);

    /// Creates a label for a number, which is larger than a text and disappears sooner.
    public static FloatingLabel Number(SceneObject root) => Build(root, TextStyles.Title(48) with { Spacing = .8f }, delayTime: .65f, ShortWay);

    /// Creates a label for a message about the player's input. It is also animated while the game time is paused, and drawn above all screens.
    public static FloatingLabel Notice(SceneObject root)
        => Build(root.OnCanvas(SortingLayer.UITopFeedback), TextStyles.Title(32), delayTime: 1.25f, LongWay, isUnscaled: true);

    static FloatingLabel Build(SceneObject root, TextStyle textStyle, float delayTime, float rise, bool isUnscaled = false)
    {
        var content = root.Center(0, 0).Child("Content");
        content.Pivot = new(.5f, 0);
        var face = content.Child("Face").Add(new Row { Spacing = textStyle.Size * .25f, FitsContent = true }).Bottom(0, textStyle.LineHeight);
        var iconSize = Math.Min(textStyle.Size, 36) * .9f;
        var tip = face.Paint(new LabelPointer(textStyle.Color)).Free().Center(textStyle.Size * .42f, textStyle.Size * .42f).Hidden();
        var background = face.Paint("Ground", (_, _) => { }).Center(iconSize, iconSize);
        var label = root.Add(new FloatingLabel
        {
            content = content,
            Rise = rise,
            face = face,
            tip = tip,
            imageBackground = background,
            image = background.Icon("", iconSize),
            imageTextLabel = face.Text("", textStyle with { Size = textStyle.Size * .7f }),
            textLabel = face.Text("", textStyle),
            animator = root.Add(new Animator { IsUnscaled = isUnscaled }),
        });
        var (moving, end) = (face.Object, delayTime + Going);
        label.animator
            .State("Appear", new Clip(delayTime)
                .Track(size => moving.Scale = new(size), (0, .4f), (.12f, 1.25f), (.22f, 1))
                .Track(y => moving.Position = new(0, y), (0, 0), (end, rise))
                .Call(delayTime, label.FinishAndDestroy))
            .State("Going", new Clip(Going)
                .Track(size => moving.Scale = new(size), (0, 1), (Going, 0))
                .Track(y => moving.Position = new(0, y), (-delayTime, 0), (Going, rise))
                .Call(Going, label.Leave))
            .On(FloatingLabel.FINISH, "Going");
        return label;
    }
}
