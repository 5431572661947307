/*
 * Shows short messages at a given point or at the centre of an element. PopQuickLabel looks for a
 * parent outside of scrolling lists, dismisses messages there with the same text, and then spawns
 * and fills a pooled label. Without a parent element, it only leaves a breadcrumb.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Rewards;
using Game.Widgets.Audio;
using Infrastructure.Diagnostics;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

public sealed class QuickLabelPopper(AudioManager audio, Scene scene) : IQuickLabelPopper
{
    FloatingLabelPool Notices => field ??= new(new(FloatingLabelTemplates.Notice), scene.Root.Child(nameof(QuickLabelPopper)));

    public void PopQuickLabel(ISceneElement? parent, string text, bool playSound, Vector2? position, SKColor? color, StaticSprite? icon, float scale)
    {
        if (parent is null)
        {
            BugsnagWrapper.Breadcrumb("Parent is null, early return in quick reward animation", BreadcrumbType.Manual);
            return;
        }
        var ancestor = OutsideOfLists(parent.Object);
        // Copied to a list first, because leaving labels may change the children while they are
        // being gone through. Only direct children of this ancestor are compared.
        var earlier = ancestor.Children.Select(child => child.Get<FloatingLabel>()).OfType<FloatingLabel>().Where(label => label.textLabel.Text == text)
            .ToList();
        foreach (var same in earlier) same.Leave();               // removes previous messages with the same text, since they would overlap
        var label = Notices.Spawn(ancestor, position ?? parent.GetCenterWorldPoint());
        // Set on every call, since a reused label would otherwise keep the scale of its previous
        // message.
        label.Free().Object.Scale = new(scale);
        label.Load(text, color ?? SKColors.White, icon);
        if (playSound) audio.PlayEffectForRewardType(RewardType.gold);
    }

    /// Returns a parent for the floating label that is outside of all scrolling lists, since these would crop it.
    static SceneObject OutsideOfLists(SceneObject parent)
    {
        // Climbs to the root without stopping at the first list, so with nested lists the parent
        // of the outermost one is returned.
        for (var o = parent; o is not null; o = o.Parent)
            if (o.Get<Viewport>() is not null && o.Parent is { } ancestor) parent = ancestor;
        return parent;
    }
}
