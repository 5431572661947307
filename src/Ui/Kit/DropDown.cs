using Engine;
using Engine.Input;
using Engine.Typography;

namespace Game.Kit;

/// A drop-down list. Shows the selected option, and a list of all options while it is open.
public sealed class DropDown : Component, IDismissibleOverlay
{
    /// Raised with the new index when the player selects an option.
    public event Action<int>? Changed;

    public required IReadOnlyList<string> Options { get; init; }

    /// The text that is shown instead of the first option while that is selected. Used if the first option means that nothing is filtered.
    public string? Caption { get; set { field = value; Chosen = Chosen; } }
    public required Button Button { get; init; }
    public required Label Label { get; init; }

    /// The list of options, with an area around it that closes it.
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

    /// Opens or closes the list of options. Scrolls to the selected option.
    void Turn()
    {
        List.SetActive(!List.ActiveSelf);
        Rows.Normalized = new(0, 1 - Chosen / Math.Max(Options.Count - 1f, 1));
    }
}
