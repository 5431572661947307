using Infrastructure.Logging;

namespace Engine;

/// Questions and orders to a whole branch.
public static class SceneObjectExtensionMethods
{
    extension(SceneObject sceneObject)
    {
        /// Gives back what it was told, for use in the middle of an expression.
        public bool SetActiveState(bool state)
        {
            sceneObject.SetActive(state);
            return state;
        }

        /// All but the first ones. The children are gone at once.
        public void DestroyAllChildern(int keepItems = 0)
        {
            while (sceneObject.Children.Count > keepItems)
            {
                var child = sceneObject.Children[keepItems];
                child.Detach();
                child.Destroy();
            }
        }

        /// Until the end of the frame they still count as children.
        public void DestroyAllChildern(IReadOnlyCollection<SceneObject> keepItems)
        {
            foreach (var child in sceneObject.Children)
                if (!keepItems.Contains(child)) child.Destroy();
        }

        /// Of those that are active themselves.
        public int ActiveChildCount() => sceneObject.Children.Count(child => child.ActiveSelf);

        public SceneObject? SafeParent() => sceneObject.Parent is { IsAlive: true } parent ? parent : null;

        /// The one that is there already, if there is one.
        public T AddSingletonComponent<T>() where T : Component, new()
        {
            if (sceneObject.Get<T>() is not { } present) return sceneObject.Add(new T());
            VududuzLogger.LogWarning($"Trying to add {typeof(T).Name} again, skipping");
            return present;
        }

        /// Parents before their children, the inactive ones too.
        public T? FindComponentInChildren<T>() where T : class => sceneObject.GetAll<T>(includeInactive: true).FirstOrDefault();
    }

    /// From its scene down to it: Main/Canvas/Button.
    public static string GetFullPath(this SceneObject? obj)
        => obj is null ? "null" : obj.Parent is null || obj == obj.Scene?.Root ? obj.Name : $"{obj.Parent.GetFullPath()}/{obj.Name}";

    /// From the topmost object down to its own: Canvas.Panel.Button.
    public static string GetPath(this Component component)
    {
        var path = component.Object.Name;
        for (var o = component.Object.Parent; o is not null; o = o.Parent) path = $"{o.Name}.{path}";
        return path;
    }
}
