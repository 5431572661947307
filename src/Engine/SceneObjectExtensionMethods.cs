using Infrastructure.Logging;

namespace Engine;

/// Searches and changes a whole branch of a scene's objects.
public static class SceneObjectExtensionMethods
{
    extension(SceneObject sceneObject)
    {
        /// Sets whether the object is active and returns that value, for use within an expression.
        public bool SetActiveState(bool state)
        {
            sceneObject.SetActive(state);
            return state;
        }

        /// Destroys all children but the first ones. They leave the tree immediately.
        public void DestroyAllChildern(int keepItems = 0)
        {
            while (sceneObject.Children.Count > keepItems)
            {
                var child = sceneObject.Children[keepItems];
                child.Detach();
                child.Destroy();
            }
        }

        /// Destroys all children but these. They count as children until the end of the frame.
        public void DestroyAllChildern(IReadOnlyCollection<SceneObject> keepItems)
        {
            foreach (var child in sceneObject.Children)
                if (!keepItems.Contains(child)) child.Destroy();
        }

        public int ActiveChildCount() => sceneObject.Children.Count(child => child.ActiveSelf);

        public SceneObject? SafeParent() => sceneObject.Parent is { IsAlive: true } parent ? parent : null;

        /// Adds the component, or returns the existing one.
        public T AddSingletonComponent<T>() where T : Component, new()
        {
            if (sceneObject.Get<T>() is not { } present) return sceneObject.Add(new T());
            VududuzLogger.LogWarning($"Trying to add {typeof(T).Name} again, skipping");
            return present;
        }

        /// Finds the first component of this type on the object or anything inside it, including inactive objects. Parents come before children. Null if
        /// there is none.
        public T? FindComponentInChildren<T>() where T : class => sceneObject.GetAll<T>(includeInactive: true).FirstOrDefault();
    }

    /// The names from the scene down to the object: Main/Canvas/Button.
    public static string GetFullPath(this SceneObject? obj)
        => obj is null ? "null" : obj.Parent is null || obj == obj.Scene?.Root ? obj.Name : $"{obj.Parent.GetFullPath()}/{obj.Name}";

    /// The names from the topmost object down to the component's: Canvas.Panel.Button.
    public static string GetPath(this Component component)
    {
        var path = component.Object.Name;
        for (var o = component.Object.Parent; o is not null; o = o.Parent) path = $"{o.Name}.{path}";
        return path;
    }
}
