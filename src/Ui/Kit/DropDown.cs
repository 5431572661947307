using Engine;
using Engine.Input;
using Engine.Typography;

namespace Game.Kit;

/// Shows what is chosen, and all that could be as long as it is open.
public sealed class DropDown : Component, IDismissibleOverlay
{
    /// By the player; counted from 0.
    public event Action<int>? Changed;

    public required IReadOnlyList<string> Options { get; init; }

    /// Shown instead of the first option, which then means: all.
    public string? Caption { get; set { field = value; Chosen = Chosen; } }
    public required Button Button { get; init; }
    public required Label Label { get; init; }

    /// What can be chosen, and around it what closes it.
    public required SceneObject List { get; init; }
    public required Scroll Rows { get; init; }

    public int Chosen
    {
        get;
        set
        {
            field = value;
            Label.Text = value == 0 && Caption is not null ? Caption : Options[value];
        }
    }

    public void Choose(int option)
    {
        List.SetActive(false);
        if (option == Chosen) return;
        Chosen = option;
        Changed?.Invoke(option);
    }

    public bool TryClose()
    {
        var wasOpen = List.ActiveSelf;
        List.SetActive(false);
        return wasOpen;
    }

    protected override void OnEnable() => ListenWhileOn(() => Button.Clicked += Turn, () => Button.Clicked -= Turn);

    /// A long list opens where the chosen one is.
    void Turn()
    {
        List.SetActive(!List.ActiveSelf);
        Rows.Normalized = new(0, 1 - Chosen / Math.Max(Options.Count - 1f, 1));
    }
}
