namespace Game.GetMore;

/// An amount, for example of items to exchange, which the player selects between two limits in steps of a certain size.
public sealed class AmountPickerViewModel
{
    int jumpSize = 1, minAmount;

    /// Raised when the player has selected another amount, for example of items to exchange. Not raised when the code has set it.
    public event Action? OnAmountChanged;
    public event Action? OnRefreshRequired;

    public int Amount { get; private set; }
    public int MaxAmount { get; private set; }
    public int NumberOfExchanges => Amount / jumpSize;
    public bool IsMinusButtonEnabled => minAmount < Amount;
    public bool IsPlusButtonEnabled => Amount < MaxAmount;

    public void Setup(int jumpSize, int maxAmount, int minAmount, int startingAmount)
    {
        (this.jumpSize, this.minAmount) = (Math.Max(jumpSize, 1), minAmount);
        MaxAmount = Math.Max(minAmount, jumpSize == 0 ? 0 : maxAmount / jumpSize * jumpSize);
        Amount = Math.Clamp(startingAmount, minAmount, MaxAmount);
        OnRefreshRequired?.Invoke();
    }

    public void HandleMinusButtonClicked() => Change(Amount - jumpSize);
    public void HandlePlusButtonClicked() => Change(Amount + jumpSize);
    public void HandleMaxButtonClicked() => Change(MaxAmount);

    /// Sets the amount that is selected in the picker, rounded down to a multiple of the step size.
    public void SetAmount(int amount) => Change(amount / jumpSize * jumpSize);

    void Change(int amount)
    {
        Amount = Math.Clamp(amount, minAmount, MaxAmount);
        OnAmountChanged?.Invoke();
        OnRefreshRequired?.Invoke();
    }
}
