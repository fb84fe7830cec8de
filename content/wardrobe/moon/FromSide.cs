namespace GameContent;

/// <summary>Who flies up and down is seen from aside, so that one sees how high he is and what comes next: he on the left, the target whole on the right.</summary>
internal sealed class FromSide : OwnView
{
    protected override Shot Seen { get; } = new(new(1.4f, 1.3f, -5.4f), new(0.5f, 0.7f, 4.5f), 68);

    protected override bool IsNow => RunView.DriverFlies;

    protected override bool IsCut => true;
}
