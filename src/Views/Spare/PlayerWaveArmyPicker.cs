using Engine;
using Engine.Building;
using Engine.Input;
using Infrastructure.Waiting;

namespace Game.Spare;

/// A row of toggles for selecting one of several armies that fight one after another. Defeated ones are crossed out.
public sealed class PlayerWaveArmyPicker : Component
{
    const double CrossDelay = .25;
    readonly List<PlayerWaveArmyPickerItem> items = [];
    readonly ToggleGroup group = new() { NeedsOne = false };

    public event Action<PlayerWaveArmyPicker, int>? onArmyPressed;

    public IReadOnlyList<PlayerWaveArmyPickerItem> Items => items;

    /// Shows a button for each of the player's armies, which fight one after another, so that he can select one. Defeated armies are marked. If `selected` is
    /// negative, none is selected at first, and the player can also deselect one.
    public void Load(int totalArmies, int selected, int defeatedArmies)
    {
        while (items.Count < totalArmies) AddItem(items.Count);
        group.NeedsOne = selected >= 0;
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.SetActive(i < totalArmies);
            items[i].defeated = i < defeatedArmies;
            items[i].toggle.SetQuietly(i == selected);
        }
    }

    public void Load(int totalArmies, int defeatedArmies, bool animateLatest)
    {
        Load(totalArmies, selected: -1, defeatedArmies);
        if (!animateLatest || items.ElementAtOrDefault(defeatedArmies - 1) is not { } latest) return;
        latest.defeatedImage.SetActive(false);
        Loop.Begin(() => CrossOut(latest)).Forget();
    }

    async Task CrossOut(PlayerWaveArmyPickerItem item)
    {
        await Loop.Delay(CrossDelay, unscaled: true, token: DestroyToken);
        if (item.defeated) await item.setDefeatedAnimated();
    }

    void AddItem(int index)
    {
        var item = new TemplateInstantiator<PlayerWaveArmyPickerItem>(root => PlayerWaveArmyPickerItem.Build(root, group)).Create(this);
        item.toggle.Changed += isChosen =>
        {
            if (isChosen) onArmyPressed?.Invoke(this, index);
        };
        items.Add(item);
    }
}
