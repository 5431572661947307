/*
 * Builds two kinds of floating labels, which differ in letter size and in how long they stay. Both
 * get an animator with two states: "Appear" lets the face spring up and ends with
 * FinishAndDestroy, whose trigger leads to "Going", where the face shrinks until Despawn returns
 * the label to its pool.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;

namespace Game.Widgets.FloatingLabels;

public static class FloatingLabelWords
{
    /// <summary>
    /// How far the face climbs over both states. FloatingLabel adds it to the height of the
    /// content, so that the whole way is kept on the stage.
    /// </summary>
    internal const float Rise = 60;

    /// Stays long enough to be read.
    public static FloatingLabel Word(SceneObject root) => root.FloatingLabel(Letters.Title(32), delayTime: 1.1f, disappearAnimationTime: .25f);

    /// Large and quick.
    public static FloatingLabel Number(SceneObject root) => root.FloatingLabel(Letters.Title(48), delayTime: .65f, disappearAnimationTime: .25f);

    static FloatingLabel FloatingLabel(this SceneObject root, TextStyle letters, float delayTime, float disappearAnimationTime)
    {
        var content = root.Center(0, 0).Child("Content");
        content.Pivot = new(.5f, 0);
        var face = content.Child("Face").Add(new Row { Spacing = letters.Size * .12f, Fits = true }).Bottom(0, letters.LineHeight);
        var ground = face.Paint("Ground", (_, _) => { }).Center(letters.Size * .9f, letters.Size * .9f);
        var label = root.Add(new FloatingLabel
        {
            content = content,
            face = face,
            imageGround = ground,
            image = ground.Icon("", letters.Size * .9f),
            imageTextLabel = face.Text("", letters with { Size = letters.Size * .7f }),
            textLabel = face.Text("", letters),
            animator = root.Add(new Animator()),
        });
        var (moving, end) = (face.Object, delayTime + disappearAnimationTime);
        // The climb runs on across both states. "Going" counts its time from 0 again, so its track
        // starts at -delayTime to continue where "Appear" stopped: for Word, end is 1.35, and at
        // 1.1 both tracks give about 49 of 60 if the movement is even.
        label.animator
            .State("Appear", new Clip(delayTime)
                .Track(size => moving.Scale = new(size), (0, .4f), (.12f, 1.25f), (.22f, 1))
                .Track(y => moving.Position = new(0, y), (0, 0), (end, Rise))
                .Call(delayTime, label.FinishAndDestroy))
            .State("Going", new Clip(disappearAnimationTime)
                .Track(size => moving.Scale = new(size), (0, 1), (disappearAnimationTime, 0))
                .Track(y => moving.Position = new(0, y), (-delayTime, 0), (disappearAnimationTime, Rise))
                .Call(disappearAnimationTime, label.Despawn))
            .On(Widgets.FloatingLabels.FloatingLabel.FINISH, "Going");
        return label;
    }
}
