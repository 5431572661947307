namespace Tests.Screens;

/// On the tests of a scene that leads on by itself: it needs no sample.
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
sealed class TestsSceneAttribute(string scene) : Attribute
{
    public string Scene => scene;
}
