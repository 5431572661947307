/*
 * Covers a locked zone with swinging puffs of fog and labels it while it is next to unlock. Build
 * puts the fog among the things and the label's spot among the signs, so the two are separate
 * objects with one component in charge of both. Enabling the view removes the shroud at once if
 * the zone is already open, while a castle upgrade that opens it fades the shroud out first.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Empire.Catalogue;
using Game.Kit;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Empire.Land;

/// The clouds over a zone of the map that isn't unlocked yet.
public sealed class EmpireZoneShroudView : Component
{
    const float ZONE_SHROUD_FADE_OUT_DURATION_SECONDS = .25f, LockSize = 76;

    static readonly Vector2[] puffs = [new(-120, 130), new(130, 145), new(-165, -10), new(20, 20), new(150, -30), new(-110, -165), new(115, -180)];

    [Inject] readonly IEmpireManager empire = null!;
    [Inject] readonly IEmpireConfigProvider config = null!;

    public required string ZoneId { get; init; }
    public required Group canvasGroup { get; init; }
    public required SceneObject label { get; init; }

    EmpireZoneInstance Zone => config.GetZoneInstance(ZoneId)!;

    internal static void Build(SceneObject things, SceneObject signs, string zoneId, Vector2 middle)
    {
        var cloud = things.Spot($"{zoneId}Shroud", middle).OnCanvas(SortingLayer.UI);
        for (var i = 0; i < puffs.Length; i++)
        {
            // Neighbours in the list swing in opposite directions, with periods from 7 to 13
            // seconds, so the puffs don't move in step. Puffs 1 and 4 are mirrored.
            var puff = cloud.Child("Puff").Center(0, 0, puffs[i].X, puffs[i].Y).MapProp("fog", .95f).Swings(new(i % 2 == 0 ? 16 : -16, 0), seconds: 7 + i);
            if (i % 3 == 1) puff.Mirrored();
        }
        cloud.Add(new EmpireZoneShroudView { ZoneId = zoneId, canvasGroup = cloud.Add(new Group()), label = signs.Spot($"{zoneId}Lock", middle) });
    }

    protected override void OnCreate() => Listen<EmpireStructureUpgradedSignal>(signal =>
    {
        if (signal.StructureManager.StructureType != EmpireStructureType.Castle) return;
        ShowLabel();
        if (!empire.IsZoneLocked(Zone)) _ = Run(FadeOut);
    });

    protected override void OnEnable()
    {
        ShowLabel();
        if (!empire.IsZoneLocked(Zone)) Object.Destroy();
    }

    /// <summary>
    /// The label isn't a child of the cloud, so it would stay on the map without this.
    /// </summary>
    protected override void OnDestroy() => label.Destroy();

    void ShowLabel()
    {
        // Clearing comes first, so that repeated calls don't stack plates and an outdated label
        // disappears.
        label.Clear();
        if (!empire.CastleManager.IsZoneNextToUnlock(Zone)) return;
        var plate = label.Plate("Empire.Zone.UnlockLabel".Translate(("castleLevel", config.GetLevelRequiredToUnlockZone(Zone))));
        plate.Icon("lock", LockSize).Move(y: 58);
        // Includes the lock above the plate in the overlap check: 58 + 76 / 2 = 96.
        plate.Object.Add(new HudOverlapLabelFader { Above = 58 + LockSize / 2 });
    }

    async Task FadeOut(CancellationToken token)
    {
        await AnimationUtils.Over(ZONE_SHROUD_FADE_OUT_DURATION_SECONDS, share => canvasGroup.Alpha = 1 - share, token);
        Object.Destroy();
    }
}
