using Engine;
using Engine.Drawing;

namespace Game.Avatars;

/// Sorts the avatars among the object's descendants, so that lower ones are drawn in front of higher ones.
public sealed class AvatarSortgroup : Component, ILateUpdate
{
    public const string AvatarTag = "Avatar";
    readonly List<SceneObject> avatars = [];

    public void LateUpdate()
    {
        Collect(Object);
        avatars.Sort(static (one, other) => (other.WorldPosition.Y, one.Id).CompareTo((one.WorldPosition.Y, other.Id)));
        for (var i = 0; i < avatars.Count; i++)
            if (avatars[i].Get<Canvas>() is { Layer: SortingLayer.Characters } group) group.Order = i;
        avatars.Clear();
    }

    void Collect(SceneObject branch)
    {
        if (!branch.IsActive) return;
        if (branch.Tag == AvatarTag) avatars.Add(branch);
        else
            for (var i = 0; i < branch.Children.Count; i++) Collect(branch.Children[i]);
    }
}
