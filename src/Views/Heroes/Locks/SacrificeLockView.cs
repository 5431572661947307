using Engine;
using Engine.Building;
using Game.Kit;
using Game.Screens.Tooltips;
using Infrastructure.Localization;

namespace Game.Heroes.Locks;

/// The lock on a hero's details. Closed while he can't be sacrificed. A click asks for confirmation before it is changed.
public sealed class SacrificeLockView : Component, IUpdate
{
    SacrificeLockViewModel? viewModel;
    bool? isShownClosed;

    public required ActionButton lockButton { get; init; }

    public static SacrificeLockView Build(ISceneElement parent, float size = 62)
    {
        var button = parent.IconButton("unlock", Palette.Slate, iconSize: size * .64f).Center(size, size);
        button.Object.Name = "Padlock";
        return button.Object.Add(new SacrificeLockView { lockButton = button });
    }

    public void Init(SacrificeLockViewModel model)
    {
        viewModel = model;
        Update();
    }

    /// Updates the icon if the hero's protection from being sacrificed has changed. Checked in each frame, since assignments in the arena and the kingdom
    /// also change it without an event.
    public void Update()
    {
        if (viewModel is null || isShownClosed == viewModel.IsSacrificeLocked) return;
        isShownClosed = viewModel.IsSacrificeLocked;
        lockButton.SetIcon(viewModel.IsSacrificeLocked ? "lock" : "unlock");
    }

    protected override void OnCreate() => lockButton
        .Named(() => (viewModel?.IsSacrificeLocked == true ? "HeroCard.LockSacrifice.Unlock" : "HeroCard.LockSacrifice.Lock").Translate())
        .Clicked += () => viewModel?.ResolveChangeLockStateDialogBehavior()?.Ask();
}
