/*
 * Lets a per-enum table be written as well as read.
 */
namespace Game.StaticData.Tables;

public interface ISettablePerEnumData<in TEnum, TData>
{
    TData this[TEnum index] { get; set; }
}
