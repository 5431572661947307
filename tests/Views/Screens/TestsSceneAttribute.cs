namespace Tests.Screens;

/// Marks the tests of a scene that can't have a sample, since it leads to another scene by itself.
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
sealed class TestsSceneAttribute(string scene) : Attribute
{
    public string Scene => scene;
}
