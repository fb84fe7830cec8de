namespace GameContent;

/// <summary>The statue is of the vehicle that is driven, also when another one is chosen.</summary>
internal sealed class StatueOfVehicle : SelectedCarListener
{
    public SuperheroActivator statues = null!;

    public override void SelectedCar(CarSettings car)
    {
        // It looks whenever it is switched on.
        statues.Enabled = false;
        statues.Enabled = true;
    }
}
