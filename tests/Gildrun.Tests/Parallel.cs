// The managers are one per program, so the tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
