using Engine;
using Engine.Drawing;
using Infrastructure.Assets;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using static Game.Widgets.Pictures.SpriteAddressLocator;

namespace Game.Widgets.Pictures;

/// Loads the images of a screen or cell. Each slot shows the image that was requested last.
public sealed class AssetSpriteHolder : Component
{
    readonly Dictionary<string, Slot> slots = [];

    /// Loads an image. The callback receives the image as soon as it is available. Not called if it doesn't exist.
    public void LoadSprite(Address address, Action<StaticSprite> callback)
    {
        if (DestroyToken.IsCancellationRequested)
        {
            VududuzLogger.LogReportedError($"AssetSpriteHolder for {address} has been destroyed but we try to load it");
            return;
        }
        if (!address.IsValid)
        {
            VududuzLogger.LogReportedError("ASH: LoadSprite failed, address is invalid!");
            return;
        }
        if (slots.TryGetValue(address.id!, out var slot) && slot.Address == address) slot = slot with { Callback = callback };
        else slot = new(address, AssetLoader.Load<StaticSprite>(address.value!), callback);
        slots[address.id!] = slot;
        Deliver(slot).Forget();
    }

    public void ClearByAddress(Address address)
    {
        if (slots.GetValueOrDefault(address.id ?? "")?.Address == address) ClearByAddressOwnerId(address.id!);
    }

    public void ClearByAddressOwnerId(string id) => slots.Remove(id);
    public void ClearAll() => slots.Clear();

    async Task Deliver(Slot slot)
    {
        await slot.Handle.Done();
        var isWanted = slots.GetValueOrDefault(slot.Address.id!) == slot && !DestroyToken.IsCancellationRequested;
        if (isWanted && slot.Handle.Result is { } sprite) slot.Callback(sprite);
    }

    sealed record Slot(Address Address, LoadHandle<StaticSprite> Handle, Action<StaticSprite> Callback);
}
