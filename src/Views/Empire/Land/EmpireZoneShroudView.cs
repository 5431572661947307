using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Empire.Catalogue;
using Game.Kit;
using Game.Screens;
using Game.Sounds;
using Game.Tutorials;
using Game.Widgets.Audio;
using Game.Widgets.Maps;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Empire.Land;

/// The cloud over a quarter that the castle hasn't opened yet. It drifts off when the player is there to see it.
public sealed class EmpireZoneShroudView : Component, IUpdate
{
    const float FanfareSeconds = 1.2f, GlideSeconds = .7f, DriftSeconds = 1.4f, DriftWay = 420, LockSize = 76;

    static readonly Vector2[] puffs = [new(-120, 130), new(130, 145), new(-165, -10), new(20, 20), new(150, -30), new(-110, -165), new(115, -180)];

    [Inject] readonly IEmpireManager empire = null!;
    [Inject] readonly IEmpireConfigProvider config = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ITutorialService tutorials = null!;
    [Inject] readonly MapViews maps = null!;
    [Inject] readonly IAudioManager audio = null!;
    bool isDue;

    public required string ZoneId { get; init; }
    public required Group canvasGroup { get; init; }
    public required SceneObject label { get; init; }

    EmpireZoneInstance Zone => config.GetZoneInstance(ZoneId)!;

    /// At the land, and at nothing on it to which a lesson points.
    bool IsPlayerLookingOn => stack is { IsEmpty: true, IsScreenAboutToShow: false } && !tutorials.IsTutorialPlaying;

    internal static void Build(SceneObject things, SceneObject signs, string zoneId, Vector2 middle)
    {
        var cloud = things.Spot($"{zoneId}Shroud", middle).OnCanvas(SortingLayer.UI);
        for (var i = 0; i < puffs.Length; i++)
        {
            var puff = cloud.Child("Puff").Center(0, 0, puffs[i].X, puffs[i].Y).MapProp("fog", .95f).Swings(new(i % 2 == 0 ? 16 : -16, 0), seconds: 7 + i);
            if (i % 3 == 1) puff.Mirrored();
        }
        cloud.Add(new EmpireZoneShroudView { ZoneId = zoneId, canvasGroup = cloud.Add(new Group()), label = signs.Spot($"{zoneId}Lock", middle) });
    }

    public void Update()
    {
        if (!isDue || !IsPlayerLookingOn) return;
        isDue = false;
        _ = Run(DriftOff);
    }

    protected override void OnCreate() => Listen<EmpireStructureUpgradedSignal>(signal =>
    {
        if (signal.StructureManager.StructureType != EmpireStructureType.Castle) return;
        isDue = !empire.IsZoneLocked(Zone);
        ShowLabel();
    });

    protected override void OnEnable()
    {
        ShowLabel();
        if (!isDue && !empire.IsZoneLocked(Zone)) Object.Destroy();
    }

    protected override void OnDestroy() => label.Destroy();

    void ShowLabel()
    {
        label.Clear();
        if (!empire.CastleManager.IsZoneNextToUnlock(Zone)) return;
        var plate = label.Plate("Empire.Zone.UnlockLabel".Translate(("castleLevel", config.GetLevelRequiredToUnlockZone(Zone))));
        plate.Icon("lock", LockSize).Move(y: 58);
        plate.Object.Add(new PlaceName { Above = 58 + LockSize / 2 });
    }

    async Task DriftOff(CancellationToken token)
    {
        await Loop.Delay(FanfareSeconds, unscaled: true, token);
        if (!IsPlayerLookingOn)
        {
            isDue = true;
            return;
        }
        if (maps.GetById(MapViews.EMPIRE_MAP_ID) is { } map) await map.SmoothFocusOnChild(this.WorldPosition, GlideSeconds);
        audio.PlayRawClip(Effects.Reveal);
        await AnimationUtils.Over(DriftSeconds, share =>
        {
            canvasGroup.Alpha = 1 - share * share;
            for (var i = 0; i < puffs.Length; i++) Object.Children[i].Position = puffs[i] + new Vector2(Math.Sign(puffs[i].X) * DriftWay * share * share, 0);
        }, token, unscaled: true);
        Object.Destroy();
    }
}
