/*
 * Keeps three things in step whenever the line is edited: partIndex as the number of parts in use,
 * currentPart as null so that the next finger movement begins a new part, and the ramp, which
 * InitRamp rebuilds from the completed parts. SaveLines turns the placed parts into text when
 * gameplay starts, and RevertLines reads that text back when the tablet is set up again.
 * RevertDefaultLines sends the tutorial ramp through the same text.
 */
namespace Game;

// Removes parts, and saves and restores the drawing.
public sealed partial class LineCreator
{
    private const char PartSeparator = '#';
    private const float ButtonVolume = 0.5f;

    public bool CanMakeUndo => partIndex > 0;

    /// <summary>Number of parts in the line, including the one being drawn.</summary>
    public int Parts => partIndex;

    public void Undo() => Undo(true);

    private void Undo(bool withSound)
    {
        if (!CanMakeUndo)
            return;
        // The decrement comes first because partIndex is a count: at 3, the part at index 2 is put
        // away and 2 remain.
        lineParts[--partIndex].PutAway(partDefaultPos);
        if (partIndex == 0)
        {
            ResetLine();
            return;
        }
        if (withSound)
            PlayButtonSound(ButtonVolume, 1);
        ResetPointerStartPos(lineParts[partIndex - 1]);
        currentPart = null;
        InitRamp();
        SetChunkText();
        // With 10 parts available, releasing an 11th that is still being drawn leaves 10, so the
        // pulse goes on. The next undo leaves 9 and ends it.
        if (partIndex < CarParameterManager.AvailableDrawRampChunks)
            SetPulseAnim(false);
    }

    public void ResetLine()
    {
        PlayButtonSound(ButtonVolume, 1);
        SetButtons(false);
        foreach (var part in lineParts)
            part.PutAway(partDefaultPos);
        currentPart = null;
        partIndex = 0;
        handPointer!.AnchoredPosition = handPointerDefaultPos;
        InitRamp();
        HideTapAnim();
        SetChunkText();
        SetPulseAnim(false);
    }

    public void RevertDefaultLines() => RevertDefaultLines(true);

    private void RevertDefaultLines(bool withSound)
    {
        if (_tutorialParts.Count > 0)
        {
            SavedLastLines = Join(_tutorialParts);
            // Without this flag, RevertLines would restore nothing while clearLinesOnSucces is
            // set.
            RevertLastLinesAndCreateIt = true;
            RevertLines();
        }
        if (withSound)
            PlayButtonSound(ButtonVolume, 1);
    }

    /// <summary>Restores the last drawing. Returns whether there was one.</summary>
    private bool RevertLines()
    {
        if (clearLinesOnSucces && !RevertLastLinesAndCreateIt)
            return false;
        RevertLastLinesAndCreateIt = false;
        if (SavedLastLines.Length == 0)
            return false;
        var count = 0;
        // A piece that can't be read doesn't advance count, so the next piece takes the same slot
        // and the used slots stay without a gap.
        foreach (var piece in SavedLastLines.Split(PartSeparator))
            if (count < lineParts.Length && lineParts[count].SetStringValue(piece))
                lineParts[count++].completed = true;
        foreach (var part in lineParts.AsSpan(count))
            part.PutAway(partDefaultPos);
        if (count == 0)
            return false;
        SetButtons(true);
        ResetPointerStartPos(lineParts[count - 1]);
        currentPart = null;
        partIndex = count;
        InitRamp();
        SetChunkText();
        SetPulseAnim(count >= CarParameterManager.AvailableDrawRampChunks);
        return true;
    }

    private void SaveLines()
    {
        if (ClearLines && clearLinesOnSucces)
            return;
        SavedLastLines = Join(lineParts.Take(CarParameterManager.AvailableDrawRampChunks).Where(static part => part.completed));
        RevertLastLinesAndCreateIt = true;
    }

    private static string Join(IEnumerable<LinePart> parts) =>
        string.Join(PartSeparator, parts.Select(static part => part.GetStringValue()));

    /// <summary>
    /// Turning this on erases the saved text at once, but leaves the parts on the tablet as they
    /// are.
    /// </summary>
    public void SetClearLines(bool state)
    {
        ClearLines = state;
        if (state)
            SavedLastLines = "";
        PlayButtonSound(1, state ? 1 : 0.925f);
    }

    private static void PlayButtonSound(float volume, float pitch) =>
        SfxManager.Instance?.PlaySound(ClipType.buttonDown, volume, pitch, 0, false);
}
