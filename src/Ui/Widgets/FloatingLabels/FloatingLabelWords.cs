/*
 * Builds the object tree and the animation of three kinds of labels, which differ in text size,
 * duration and clock. Build nests a content object in the root and a face in the content, fills
 * the face with an icon and two texts, and then adds two animation states: Appear, which pops up
 * and rises, and Going, which shrinks the label while it rises on and ends with Leave.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;

namespace Game.Widgets.FloatingLabels;

/// The kinds of labels.
public static class FloatingLabelWords
{
    internal const float Rise = 60;
    const float Going = .25f;

    /// Stays long enough to be read.
    public static FloatingLabel Word(SceneObject root) => Build(root, Letters.Title(32), delayTime: 1.1f);

    /// Large and quick.
    public static FloatingLabel Number(SceneObject root) => Build(root, Letters.Title(48), delayTime: .65f);

    /// An answer to the player, also while the game's time stands still. What stands beside the touched thing doesn't cover it.
    public static FloatingLabel Notice(SceneObject root) => Build(root.OnCanvas(SortingLayer.UITopFeedback), Letters.Title(32), delayTime: 1.25f, isUnscaled: true);

    static FloatingLabel Build(SceneObject root, TextStyle letters, float delayTime, bool isUnscaled = false)
    {
        // Three levels keep movements apart: the root is placed by whoever spawns the label, the
        // content can be shifted to avoid others, and the animation only moves and scales the
        // face. Animating the content would overwrite such a shift.
        var content = root.Center(0, 0).Child("Content");
        content.Pivot = new(.5f, 0);
        var face = content.Child("Face").Add(new Row { Spacing = letters.Size * .12f, Fits = true }).Bottom(0, letters.LineHeight);
        var ground = face.Paint("Ground", (_, _) => { }).Center(letters.Size * .9f, letters.Size * .9f);
        // The label must exist before the states are added, since their clips call its methods.
        var label = root.Add(new FloatingLabel
        {
            content = content,
            face = face,
            imageGround = ground,
            image = ground.Icon("", letters.Size * .9f),
            imageTextLabel = face.Text("", letters with { Size = letters.Size * .7f }),
            textLabel = face.Text("", letters),
            animator = root.Add(new Animator { IsUnscaled = isUnscaled }),
        });
        var (moving, end) = (face.Object, delayTime + Going);
        // Both clips share one rise. For a number, it takes .65 + .25 = .9 seconds, so Appear
        // stops before the full height. Going starts its track at -.65 and is thus equally far
        // along at its time 0, which avoids a jump. Changing the times or the height in just one
        // clip would break this.
        label.animator
            .State("Appear", new Clip(delayTime)
                .Track(size => moving.Scale = new(size), (0, .4f), (.12f, 1.25f), (.22f, 1))
                .Track(y => moving.Position = new(0, y), (0, 0), (end, Rise))
                .Call(delayTime, label.FinishAndDestroy))
            .State("Going", new Clip(Going)
                .Track(size => moving.Scale = new(size), (0, 1), (Going, 0))
                .Track(y => moving.Position = new(0, y), (-delayTime, 0), (Going, Rise))
                .Call(Going, label.Leave))
            .On(FloatingLabel.FINISH, "Going");
        return label;
    }
}
