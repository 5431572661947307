/*
 * Supplies the sample scenes of two cloud dialogs: the choice between conflicting saves, and the
 * account name dialog without names, with known ones and with a refused password. Each sample
 * joins a scene's name to a function that builds its payload, and Then goes on in the opened game.
 */
using Engine.Input;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Tests.Screens;

namespace Tests.CloudSaves;

public sealed class CloudSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(CloudConflictDialogScene.Name, _ => new ConflictResolutionArgs(Save("Rowan", "aldric", 7, hoursAgo: 2), Save("Wilhelmina the Great", "pip", 24, hoursAgo: 75)))
        {
            Then = game => game.Tap("Wilhelmina the Great"),
        },
        new(AccountNameScene.Name, _ => new SignInDialogPayload([], _ => { })),
        new(AccountNameScene.Name, _ => new SignInDialogPayload(["Rowan", "Wilhelmina the Great", "<b>Mo</b>", "Ansa", "Bram"], _ => { })) { Name = "PlatformNameScene-Known" },
        new(AccountNameScene.Name, _ => new SignInDialogPayload([], _ => { }) { PasswordOf = "Rowan" })
        {
            // Seven characters and Enter must bring the message that the password is too short.
            Name = "PlatformNameScene-Short",
            Then = game => game.Tap("TextFieldBackground").Type("1234567").Press(Key.Enter).See("Cloud.PasswordTooShort".Translate()),
        },
    ];

    static PlayerSaveData Save(string name, string hero, int level, int hoursAgo) => new()
    {
        playerData = new([new(RealContent.IdOf(hero), 1, 1, 0)], GameClock.Current)
        {
            // Counted back from the game's clock: 75 hours ago is three days and three hours.
            name = name,
            level = level,
            avatarData = new() { characterId = RealContent.IdOf(hero) },
            lastSaveTime = GameClock.Current.Now.AddHours(-hoursAgo).toTimestamp(),
        },
    };
}
