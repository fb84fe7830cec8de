/*
 * Labels a CarPart through its partType field, where CUSTOM is the default.
 */
namespace Game;

public enum CarPartEnum
{
    CUSTOM = 0,
    MASK = 1,
    DOOR_FRONT = 2,
    DOOR_REAR = 3,
    TRUNK = 4,
}
