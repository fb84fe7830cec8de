/*
 * Values from 0 up are indexes into StoreTabs.storeTabs, so their order matters.
 */
namespace Game;

public enum StoreTabEnum
{
    None = -1,
    Vehicle = 0,
    Character = 1,
    Outfit = 2,
    Currency = 3,
}
