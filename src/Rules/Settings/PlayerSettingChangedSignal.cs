/*
 * Names the changed setting by its key; PlayerSettings fires it after storing the value.
 */
namespace Game.Settings;

public readonly record struct PlayerSettingChangedSignal(string Key);
