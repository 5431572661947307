using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Content;
using Infrastructure.Device;

namespace Game.Shell.Loading;

/// The picture of the start changes with the seasons, once the player knows them.
public static class SeasonalSplashPicker
{
    const string Unlocked = "seasonLockState";

    public static SlimSeasonData? Pick()
    {
        if (DeviceSettings.Store.GetInt(Unlocked) != 1) return null;
        var now = GameClock.Current.Now;
        return ContentFile.Read<SlimSeasonData[]>("splash-seasons.json").FirstOrDefault(season => season.startDate <= now && now <= season.endDate);
    }
}
