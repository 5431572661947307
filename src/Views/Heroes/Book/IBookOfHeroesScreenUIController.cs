/*
 * Lets callers open the book of heroes and await the returned task.
 */
namespace Game.Heroes.Book;

public interface IBookOfHeroesScreenUIController
{
    Task ShowBook();
}
