/*
 * Checks that mappers bound in a container are found by their pair of types and can use one
 * another. The constructor binds the model mapper and two sample mappers, and each test then gets
 * IModelMapper from the container. A mapper for a whole list hands its elements back to the model
 * mapper, which finds the one for a single element.
 */
using Infrastructure.Mapping;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Infrastructure;

public sealed class MappingTests : IDisposable
{
    readonly Container services = new("Project");
    readonly Reports reports = new();

    public MappingTests()
    {
        services.BindAll<ModelMapper>();
        services.BindAll<TextToNumber>();
        services.BindAll<TextsToNumbers>();
    }

    public void Dispose()
    {
        services.Dispose();
        reports.Dispose();
    }

    [Fact]
    public void Mappers_reach_each_other_through_the_registry()
    {
        var mapper = services.Get<IModelMapper>();
        // TextsToNumbers takes the array and passes each string on to TextToNumber.
        Assert.Equal([1, 2], mapper.MapTo<string[], List<int>>(["1", "2"]));
        // Whether null is let through depends on the allowNulls of the mapper concerned: true for
        // the list, false for the single number.
        Assert.Null(mapper.MapTo<string[]?, List<int>?>(null));
        Assert.Throws<ArgumentNullException>(() => mapper.MapTo<string, int>(null!));
        // The lookup goes by the type arguments, so a string asked for as object finds no mapper.
        Assert.StartsWith("No mapper found for", Assert.Throws<ArgumentException>(() => mapper.MapTo<object, int>("1")).Message);
    }

    [Fact]
    public void An_array_is_filled_only_if_it_has_the_right_length()
    {
        var output = new int[2];
        // One element for two places is reported and not thrown.
        services.Get<IModelMapper>().MapCollection(["1"], output);
        Assert.Equal(["Unexpected, sourceEntities count doesn't match output entities count"], reports.Messages);
        services.Get<IModelMapper>().MapCollection(["3", "4"], output);
        Assert.Equal([3, 4], output);
    }

    [Fact]
    public void Two_mappers_of_one_pair_are_a_mistake()
    {
        // Bound before the first Get, because the clash shows when the model mapper is fetched.
        // The container may wrap the exception, so the innermost one is compared.
        services.BindAll<SecondTextToNumber>();
        Assert.StartsWith("Mapper for System.String -> System.Int32 is already registered. Existing mapper's type name: Tests.",
            Assert.ThrowsAny<Exception>(() => services.Get<IModelMapper>()).GetBaseException().Message);
    }

    class TextToNumber(IModelMapper mapper) : AbstractMapper<string, int>(mapper, allowNulls: false)
    {
        protected override int DoMapping(string source) => int.Parse(source);
    }

    /// <summary>
    /// Inherits the pair of string and int, which is what makes it clash.
    /// </summary>
    sealed class SecondTextToNumber(IModelMapper mapper) : TextToNumber(mapper);

    sealed class TextsToNumbers(IModelMapper mapper) : AbstractMapper<string[], List<int>>(mapper, allowNulls: true)
    {
        protected override List<int> DoMapping(string[] source) => mainModelMapper.MapCollection<string, int>(source);
    }
}
