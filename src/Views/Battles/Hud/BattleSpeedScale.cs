/*
 * Restores, switches and applies the battle speed saved in the player's battle config. Enabling
 * waits for that config, a click steps to the next allowed speed, and both end in UpdateTimeScale,
 * which saves, shows and applies the value together. Disabling returns the time scale to 1 but
 * keeps the saved speed.
 */
using Engine;
using Game.Kit;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// The button for the battle's speed. Each type of battle stores its own speed, which doesn't affect the rest of the game.
public sealed class BattleSpeedScale : Component
{
    static readonly float[] AUTO_BATTLE_ALLOWED_SPEEDS = [1, 1.5f];

    [Inject] readonly IBattlePreferencesProvider battlePreferencesProvider = null!;
    [Inject] readonly ITimeScaler timeScaler = null!;

    public required ActionButton button { get; init; }
    public float[] allowedBattleSpeeds { get; init; } = AUTO_BATTLE_ALLOWED_SPEEDS;

    /// <summary>
    /// Asks the provider on each read until it returns a config, then keeps that one.
    /// </summary>
    PlayerBattleConfig? BattlePlayerBattleConfig => field ??= battlePreferencesProvider.GetCurrentBattleConfig();

    protected override void OnCreate() => button.Clicked += SwitchToNextBattleSpeed;
    protected override void OnEnable() => _ = Run(InitBattleSpeed);
    protected override void OnDisable() => timeScaler.Set(1);

    async Task InitBattleSpeed(CancellationToken token)
    {
        if (BattlePlayerBattleConfig == null) await Loop.Until(() => BattlePlayerBattleConfig != null, token);
        var speed = BattlePlayerBattleConfig!.preferredAutoBattleSpeed;
        // A saved speed that isn't allowed is replaced by 1, in the config too.
        UpdateTimeScale(allowedBattleSpeeds.Contains(speed) ? speed : 1);
    }

    void SwitchToNextBattleSpeed()
    {
        // With speeds 1 and 1.5, 1.5 has index 1, and (1 + 1) % 2 leads back to 1. An unlisted
        // speed has index -1 and leads to the first entry.
        if (BattlePlayerBattleConfig is { } config)
            UpdateTimeScale(allowedBattleSpeeds[(allowedBattleSpeeds.IndexOf(config.preferredAutoBattleSpeed) + 1) % allowedBattleSpeeds.Length]);
    }

    void UpdateTimeScale(float newTimeScale)
    {
        BattlePlayerBattleConfig!.preferredAutoBattleSpeed = newTimeScale;
        // Rounded up, so 1.5 is shown as x2.
        button.Text = $"x{(int)MathF.Ceiling(newTimeScale)}";
        button.Color = newTimeScale > 1 ? Palette.Green : Palette.Slate;
        timeScaler.Set(newTimeScale);
    }
}
