using Game.Players.Seasons;
using Infrastructure.Clocks;
using Infrastructure.Content;
using Infrastructure.Device;

namespace Game.Shell.Loading;

/// Selects the splash screen for the current season. Null if there is none or if the player hasn't unlocked seasons.
public static class SeasonalSplashPicker
{
    public static SlimSeasonData? Pick()
    {
        if (DeviceSettings.Store.GetInt(SeasonManager.SEASON_LOCK_STATE) != 1) return null;
        return ContentFileReader.Read<SlimSeasonData[]>("shell/splash-seasons.json").FirstOrDefault(season => season.Includes(GameClock.Current.Now));
    }
}
