/*
 * Gives each overridable method its own bit, so one Steps value can hold a set of them. StepList
 * tests, sets and clears its bit in Component.Listed without touching the others, so a new member
 * needs an unused bit.
 */
namespace Stage;

/// <summary>The methods that a component can override, to be called at certain moments.</summary>
[Flags]
internal enum Steps
{
    None = 0,
    PhysicsStep = 1 << 0,
    FrameStep = 1 << 1,
    LateStep = 1 << 2,
    ScreenPass = 1 << 3,
    OnFirstFrame = 1 << 4,
    FirstFrameRoutine = 1 << 5,
    OnPause = 1 << 6,
    OnFocus = 1 << 7,
    OnQuit = 1 << 8,
    TriggerBegan = 1 << 9,
    TriggerStays = 1 << 10,
    TriggerEnded = 1 << 11,
    ContactBegan = 1 << 12,
    ContactStays = 1 << 13,
    ContactEnded = 1 << 14,
    RectSizeChanged = 1 << 15,
    TriggerBegan2D = 1 << 16,
    TriggerStays2D = 1 << 17,
    TriggerEnded2D = 1 << 18,
    ContactBegan2D = 1 << 19,
    ContactStays2D = 1 << 20,
    ContactEnded2D = 1 << 21,
    JointBroken2D = 1 << 22,
    OnCreated = 1 << 23,
    OnEnabled = 1 << 24,
    OnDisabled = 1 << 25,
    OnDestroyed = 1 << 26,
}
