/*
 * Stands in for a player by answering three property getters from a save and everything else with
 * null; DispatchProxy derives the proxy from Owner, so the class can't be sealed.
 */
using System.Reflection;
using Game.Players;
using Game.Saves;

namespace Tests.Saves;

/// A player who only has a save.
public class Owner : DispatchProxy
{
    PlayerSaveData? save;

    public static IPlayer Of(PlayerSaveData save)
    {
        var player = Create<IPlayer, Owner>();
        ((Owner)player).save = save;
        return player;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => method?.Name switch
    {
        "get_savedData" => save,
        "get_data" => save!.playerData,
        "get_name" => save!.playerData.name,
        _ => null,
    };
}
