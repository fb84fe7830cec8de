using Game;

namespace UI.CarSelect;

/// <summary>The board on which the player chooses a vehicle.</summary>
public sealed class CarSelectPanel : BehaviourSingleton<CarSelectPanel>
{
    /// <summary>The vehicle to which the list scrolls when the board is shown next; -1 for none.</summary>
    public static int ShowSliderOnID = -1;

    public void RefreshButtons()
    {
    }
}
