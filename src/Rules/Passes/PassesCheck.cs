/*
 * Reports each value of the PassType enum that has no configuration, taking the values from the
 * enum itself, not from AllTypes.
 */
using Infrastructure.Content;

namespace Game.Passes;

sealed class PassesCheck(PassConfigurationsHolder passes) : IContentCheck
{
    public IEnumerable<string> Mistakes() =>
        Enum.GetValues<PassType>().Except(passes.PassConfigurations.Select(pass => pass.PassType)).Select(pass => $"passes/passes.json: there is no {pass}");
}
