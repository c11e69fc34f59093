using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

public enum ScrollButtonDirection
{
    UP,
    DOWN,
}

/// <summary>An arrow beside a list: held down, it moves the list on step by step. It rests where the list ends.</summary>
public sealed class ScrollButton : Component, IPointerTarget
{
    private const float Nearly = 1e-6f;

    public ScrollButtonDirection direction;

    /// <summary>How far a step goes, in lengths of the part of the list that is seen.</summary>
    public float stepSize = 1;

    /// <summary>Seconds between the steps while it is held.</summary>
    public float scrollFrequency = 0.3f;

    public Scrollbar scrollbar = null!;
    public ScrollElementsContainer scrollElementsContainer = null!;

    private float signedStepSize;
    private Button button = null!;
    private RunningTask? repeat;
    private RunningTask? glide;

    public void SetButtonState(bool enabled)
    {
        button.IsInteractable = enabled;
        if (!enabled)
            Stop();
    }

    public void HandleScrollViewChanged()
    {
        if (IsNearly(scrollbar.HandleSize, 1))
            SetButtonState(false);
        else
            HandleScrollValueChanged(scrollbar.Value);
    }

    public void HandleScrollValueChanged(float value)
    {
        var end = direction == ScrollButtonDirection.DOWN ? 0 : 1;
        SetButtonState(!IsNearly(value.RoundDecimalPlaces(2), end));
    }

    /// <summary>Goes one step on.</summary>
    public void ScrollContent()
    {
        glide?.Stop();
        var from = scrollbar.Value;
        var to = Math.Clamp(from + signedStepSize * scrollbar.HandleSize.RoundDecimalPlaces(2), 0, 1);
        glide = StartTask(SmoothScrolling(from, to));
    }

    public void PointerDown(Vector2 point)
    {
        if (button.IsInteractable)
            repeat = StartTask(Repeat());
    }

    public void PointerUp(Vector2 point, bool inside) => Stop();

    protected override void Created() => button = GetComponent<Button>()!;

    protected override void Started()
    {
        signedStepSize = direction == ScrollButtonDirection.DOWN ? -stepSize : stepSize;
        scrollbar.ValueChanged.Add(ScrollbarMoved);
        scrollElementsContainer.OnContainerChildrenChanged.Add(HandleScrollViewChanged);
        HandleScrollViewChanged();
    }

    protected override void Destroyed()
    {
        scrollbar?.ValueChanged.Remove(ScrollbarMoved);
        if (scrollElementsContainer is { IsAlive: true })
            scrollElementsContainer.OnContainerChildrenChanged.Remove(HandleScrollViewChanged);
    }

    private static bool IsNearly(float one, float other) =>
        MathF.Abs(one - other) < MathF.Max(Nearly * MathF.Max(MathF.Abs(one), MathF.Abs(other)), 8 * float.Epsilon);

    private void ScrollbarMoved(float value) => HandleScrollViewChanged();

    private IEnumerator<Wait> Repeat()
    {
        while (true)
        {
            ScrollContent();
            yield return Wait.Seconds(scrollFrequency, Clocks.Screen);
        }
    }

    /// <summary>Takes a second from end to end, whatever the distance, so that long lists move faster.</summary>
    private IEnumerator<Wait> SmoothScrolling(float from, float to)
    {
        for (var done = 0f; done < 1; done += Clocks.Screen.Delta)
        {
            scrollbar.Value = float.Lerp(from, to, done);
            yield return Wait.EndOfTick;
        }
        scrollbar.Value = to;
    }

    private void Stop()
    {
        repeat?.Stop();
        glide?.Stop();
    }
}
