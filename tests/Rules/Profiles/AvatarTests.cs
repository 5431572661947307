/*
 * Checks which characters a player may use as an avatar and when prestige can start, each through
 * the services of a Household. The avatar test restarts the game on the same save to see what is
 * worked out again.
 */
using Game.Players;
using Game.Profiles;
using Tests.Players;
using Xunit;

namespace Tests.Profiles;

public sealed class AvatarTests
{
    [Fact]
    public void A_hero_becomes_a_new_face_with_the_first_copy_and_stays_one()
    {
        using var home = new Household();
        var avatars = home.Get<IPlayerAvatarSelectionManager>();
        var told = 0;
        avatars.OnNewCharactersUpdated += () => told++;

        home.Recruit(Household.BRAM);
        home.Recruit(Household.BRAM);
        home.Recruit(Household.ANSA);                             // available for everybody from the beginning
        home.Recruit(Household.EMBER);                            // dragons can't be avatars
        Assert.Equal(1, told);
        Assert.Equal([Household.BRAM], avatars.NewCharacterIds);
        Assert.Equal([Household.BRAM], avatars.AvailableCharacterIds);

        // With the stored list emptied, the restarted game has to rebuild it from the rest of the
        // save, which now also counts one sacrificed Bram. Ansa, left out while recruiting, is in
        // the rebuilt list.
        home.Player.data.avatarData.availableCharacterIds.Clear();
        home.Player.data.baseIdToCountSacrificed[Household.BRAM] = 1;
        using var later = home.Restart();
        avatars = later.Get<IPlayerAvatarSelectionManager>();
        Assert.Equal([Household.BRAM, Household.ANSA], avatars.AvailableCharacterIds);
        avatars.RemoveNewCharacterId(Household.BRAM);
        Assert.Empty(avatars.NewCharacterIds);
    }

    [Fact]
    public void Only_the_last_level_leads_back_to_the_first()
    {
        using var home = new Household();
        var service = home.Get<IPrestigeService>();
        Assert.False(service.StartPrestige());
        home.Player.IncreaseLevelTo(home.Player.MaxLevel);
        Assert.True(service.StartPrestige());
        // The first success has put the level back to the beginning, so the condition no longer
        // holds.
        Assert.False(service.StartPrestige());
        Assert.Equal((1, 1), (home.Player.Prestige, home.Player.DisplayLevel));
    }
}
